; Three hot stones. The third has a short way.
bg bg_hearth
right keeper_calm
left 4019010
{gn.monName}: 烤热了。这块给守夜人，这块给铁匠。
{gn.myName}> 第三块呢？
{gn.monName}: 你的。揣着走。
right keeper_surprised
{gn.myName}> 我就住这儿。出门左转，二十步。
{gn.monName}: 那也是路。
wait 900
right keeper_happy
{gn.myName}> ……真暖和。
{gn.monName}: 凉了就回来换。
wait 700
left 4019010_happy
{gn.monName}: 没凉也回来。
