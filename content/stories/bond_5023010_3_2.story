; Which year it is (the last train: m5023010_4_1).
bg bg_farm
right keeper_calm
left 5023010_happy
sound hit_rock
wait 250
sound hit_rock
shake bg 10 0 0.85
wait 250
sound hit_rock
shake left 0 12 0.85
left 5023010_surprised
{gn.monName}: 失礼！[l]现在是哪一年？
{gn.myName}> 星期二。
{gn.monName}: ……哪一个星期二？
{gn.myName}> 昨天是星期一的那个。
wait 1200
left 5023010
{gn.monName}: 太好了。[l]我梦见，大家又等了我四十年。
right keeper_happy
{gn.myName}> 我就等了一顿早饭。
wait 900
{gn.monName}: ……凉了吗？
{gn.myName}> 给你热着呢。
