; Four words on four stones, in whatever order.
bg bg_stage_0104
right keeper_calm
left 3013010
{gn.monName}: 写好了。给你——
sound effect_drop
shake left 10 4 0.8
left 3013010_surprised
{gn.monName}: ……全掉了。顺序乱了。
left 3013010
{gn.myName}> “你”，“真”，“好”，“在”。
? “你在，真好” -> here
? “真好，你在” -> good
? “好在，真你” -> odd
[here]
{gn.monName}: 对。
-> all
[good]
{gn.monName}: 对。
-> all
[odd]
{gn.monName}: ……也对。
[all]
wait 900
left 3013010_happy
{gn.monName}: 我试过了。[l]怎么排，都是这个意思。
