; 磐角, bond 3: it sleeps, and everybody is too polite (m5023010_5_2).
event true
bg bg_farm
right keeper_calm
left 5023010_happy
: {gn.monName}睡着了。背上长了草，还插着一块牌子：“风景甚好”。
{gn.myName}> 劳驾，醒醒。
wait 900
{gn.monName}: ……您先请……[l]呼……
? 大声一点！ -> loud
? 敲石头叫它 -> yes
[loud]
right keeper_surprised
{gn.myName}> 醒——醒——！
: 树上的鸟醒了。树也醒了。[l]山没有。
[yes]
right keeper_calm
{gn.myName}> 六块【回声石】。敲一下响两下，总该醒了。
