; Minding the aunt's stall for a moment. "true" finishes the event and gives its reward, "false" leaves it for later.
bg bg_2
right keeper_calm
left auntie_happy
市场大婶: 来得正好！帮我看会儿摊子，我去隔壁镇，跟我妹还个价。
? 下次吧 -> later
? 我不会卖东西 -> yes
? 好 -> yes
[yes]
out left
wait 500
left kid_calm
镇上的孩子: 这枚蛋多少钱？
? 十个金币 -> ten
? 你出多少？ -> how
[ten]
镇上的孩子: 五个！
{gn.myName}> 三个！
-> odd
[how]
镇上的孩子: 五个。
{gn.myName}> ……三个行吗？
[odd]
wait 700
left kid_surprised
镇上的孩子: 你怎么往下还？
wait 500
sound coins
out left
wait 500
event true
left auntie_happy
市场大婶: 我回来了！卖了三个？[l]好孩子。我头一天，卖了两个。
end
[later]
event false
left auntie_calm
市场大婶: 行。那我在这儿喊，[l]她听得见。
