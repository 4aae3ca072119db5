; The fight at 失物招领处 begins: the lamp has waited for its keeper, and fights along. Those umbrellas fight for nobody.
@ transparent
left 2008010
你的灯: 你来领我了！[l]伞我都看着呢。
right keeper_surprised
{gn.myName}> 伞不是我的。
wait 500
你的灯: ……那是谁的？
