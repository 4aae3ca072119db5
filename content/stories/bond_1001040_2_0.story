; 石爪, bond 2: it lives below the ground before the door, and would like a window there.
event true
bg bg_farm
right keeper_calm
left 1001040
sound effect_knock
wait 500
{gn.monName}: 这儿。要扇窗。
{gn.myName}> 这儿是地。
{gn.monName}: 从底下看。是屋顶。
? 窗要开在墙上 -> no
? 那就开一扇天窗 -> yes
[yes]
{gn.monName}: 两颗【空白晶】。[l]要硬的。你天天踩。
end
[no]
event false
{gn.monName}: 这就是墙。[l]躺着的。
