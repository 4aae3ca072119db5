; 菇伞, bond 1: it looks furious, and the soup gets cold.
event true
bg bg_farm
right keeper_calm
left 2010010
{gn.monName}: 汤好了。没人来。
{gn.myName}> 新来的都说，吃过了。
{gn.monName}: 没吃。[l]跑的时候，肚子在叫。
? 你对他们笑一笑？ -> ask
? 在锅边挂张笑脸？ -> yes
[ask]
{gn.monName}: 行。
wait 1800
{gn.monName}: 笑完了。
? 在锅边挂张笑脸？ -> yes
[yes]
{gn.monName}: 三撮【萤光粉】，画锅盖上。[l]……别画牙。
