; The aunt sells balloons, and their strings. The director bought no string. Next: a 纸鸢 to fetch him.
bg bg_market_3
right keeper_calm
left auntie_happy
市场大婶: 瞧一瞧！气球五块，线五块。
{gn.myName}> 见过园长吗？
市场大婶: 见过。他说光要气球，线他自己有。
left auntie_calm
市场大婶: 他说的是鞋带。
? 他现在在哪儿？ -> where
? 怎么弄他下来？ -> down
[where]
市场大婶: 昨天像颗豆子，[l]今天像颗芝麻。
-> kite
[down]
市场大婶: 别用鸟。鸟爱戳。
[kite]
市场大婶: 养大一只【纸鸢】，让它去牵。鬼先生给你的那枚蛋就是。
left auntie_happy
市场大婶: 线，算你三块。
