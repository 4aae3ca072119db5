; The evening before. Stones don't fall, they roll; this time upwards. Next: a wind without a number.
bg bg_falls
right keeper_mitten_surprised
left soaker_calm
{gn.myName}> 老泡？您怎么在路上？
老泡: 今晚三点，我们也去。
? 你们三百年没出过门 -> out
? 石头怎么上山？ -> up
[out]
老泡: 嗯。[l]毛巾替我们占着位子。
-> warm
[up]
老泡: 滚上去。[l]慢一点。我昨天就出发了。
[warm]
right keeper_mitten_calm
老泡: 它当了九天石头，当得不好。[l]太热，还爱说话。
wait 800
left soaker_sad
老泡: 它一走，水凉了。[l]大家才发现，谁也不想泡了。
wait 600
sound effect_windy
left soaker_surprised
老泡: 快去看看那片叶子。起风了，[l]那家伙从来不排队。
