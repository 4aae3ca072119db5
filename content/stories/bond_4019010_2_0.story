; 炉熊, bond 2: it has never been a guest.
event true
bg bg_hearth
right keeper_calm
left 4019010
{gn.monName}: 当客人，是个什么滋味？
{gn.myName}> 就坐着。有人给你添饭。
left 4019010_surprised
{gn.monName}: 坐着？[l]一直坐着？
? 今天你当客人 -> yes
? 你试试就知道 -> yes
[yes]
{gn.monName}: 那怎么好意思！……上门得带点什么吧？【蜂蜜麦饼】行吗？
left 4019010
{gn.monName}: 你帮我买。[l]我带来给你。
