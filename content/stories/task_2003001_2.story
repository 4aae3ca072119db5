; Every balloon chooses its string, and none a short one.
bg bg_fair
right keeper_calm
left auntie_happy
市场大婶: 排队！一只一根，自己挑！
wait 600
left auntie_surprised
市场大婶: 怎么全挑长的？
? 想飞高点？ -> high
? 长的贵吗？ -> price
[price]
市场大婶: 一样价！[l]……我这就改。
[high]
wait 400
left auntie_calm
市场大婶: 它们说不是。
市场大婶: 线长一点，牵的人就能走远一点，[l]不用松手。
