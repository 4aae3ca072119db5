; 夜铃, bond 3: the bell is silent.
event true
bg bg_farm
right keeper_calm
left 3017010
{gn.monName}: 你忘了一件事。
shake left 12 0 0.85
wait 900
{gn.myName}> ……什么也没想起来。
left 3017010_sad
{gn.monName}: 没响。[l]它也忘了。
? 拆开看看 -> yes
? 那我忘了什么？ -> what
[what]
{gn.monName}: 我不知道。[l]一直是它知道。
[yes]
{gn.monName}: 要三个【生锈的齿轮】。它们转不动了，[l]可还记得怎么转。
