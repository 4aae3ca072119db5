; 泉角, bond 3: one nod, and the fish was in the pond. Its name is 嘘.
event true
bg bg_pond
right keeper_calm
left 1001030
{gn.monName}: 有人跟我说谢谢。[l]我点了一下头。
wait 700
{gn.monName}: 扑通。
right keeper_surprised
{gn.myName}> 你角里的小鱼！[l]快喊它，它叫什么来着？
{gn.monName}: 嘘。
right keeper_calm
{gn.myName}> （小声）它叫什么？
{gn.monName}: 嘘。
? （更小声）叫什么？ -> ask
? ……它就叫“嘘”？ -> yes
[ask]
{gn.monName}: 嘘。[l]你不用这么小声。
[yes]
{gn.monName}: 一块【蜂蜜麦饼】，掰成屑。[l]嘘的嘴很小。
