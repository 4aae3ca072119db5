; 烛尾, bond 1: a birthday without a cake.
event true
bg bg_farm
right keeper_calm
left 3014010
{gn.monName}: 让一让。三点磨坊，四点矿洞，五点……你手空着？
{gn.myName}> 空着。
{gn.monName}: 四点那家没有蛋糕。[l]我总不能插在他头盔上。
? 头盔也挺好 -> no
? 蛋糕我来想办法 -> yes
[yes]
{gn.monName}: 五颗【脆莓】，堆起来就是蛋糕。[l]四点，别晚。
end
[no]
event false
{gn.monName}: 去年插过。[l]他顶着蜡烛，挖到天亮。
