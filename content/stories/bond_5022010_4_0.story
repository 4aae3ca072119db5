; 澜尾, bond 4: an abdication, until tomorrow.
event true
bg bg_pond
right keeper_calm
left 5022010
{gn.monName}: 传旨。今日退位。
right keeper_surprised
{gn.myName}> 为什么？！
{gn.monName}: 明早复位。
wait 700
{gn.monName}: ……想去趟集市。王不付钱，今天要付。十枚【游戏币】。
? 王要守着湖 -> no
? 走，我请客 -> yes
[yes]
{gn.monName}: 别叫陛下。[l]今天没有陛下。
end
[no]
event false
{gn.monName}: 湖说，它放一天假，没意见。
