; A dream of bargaining.
bg bg_2
left auntie_calm
市场大婶: 昨晚做梦，跟自己讲价。
? 谁赢了？ -> won
? 讲了多久？ -> long
[won]
left auntie_happy
市场大婶: 我！
left auntie_sad
市场大婶: ……也输了我五个金币。
end
[long]
left auntie_sad
市场大婶: 讲到天亮。她跟我一样，[l]不肯先走。
