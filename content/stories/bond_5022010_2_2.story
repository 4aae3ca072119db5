; An inspection.
bg bg_farm
right keeper_calm
left 5022010
{gn.myName}> 边界修好了。请。
{gn.monName}: 你先。
{gn.myName}> 王先。
wait 600
{gn.monName}: 一起。王数三下。
wait 700
sound skill_water
shake bg 18 0 0.85
right keeper_happy
left 5022010_happy
{gn.monName}: 哈。
{gn.myName}> 你笑了！
{gn.monName}: 没有。是水。
wait 1200
left 5022010
{gn.monName}: 王再数三下。
