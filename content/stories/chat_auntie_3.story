; The sister of 潮音湾, and the apron (sys_market_2).
bg bg_market_2
left auntie_happy
市场大婶: 认错了吧？我是老四。
? 围裙不是你的？ -> apron
? 你们怎么分？ -> tell
[apron]
left auntie_surprised
市场大婶: 你在哪儿见着我的围裙了？！
end
[tell]
市场大婶: 看谁先还价。[l]先开口的，是妹妹。
