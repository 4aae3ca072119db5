; Its own words, from the other side of the table (m4019010_1_1).
bg bg_hearth
right keeper_happy
left 4019010
{gn.myName}> 来来来，坐。吃了没有？
{gn.monName}: 吃过了吃过了。
{gn.myName}> 那就是没吃饱。趁热。
wait 700
{gn.monName}: 你放着，我来——
{gn.myName}> 坐下。
{gn.monName}: 碗我来洗——
{gn.myName}> 坐。
wait 1400
left 4019010_surprised
{gn.monName}: ……原来是这样的。[l]手不知道放哪儿。
? 放在碗上 -> bowl
? 给我 -> hand
[bowl]
left 4019010_happy
{gn.monName}: 暖和。[l]难怪你们都不走。
end
[hand]
wait 700
left 4019010_happy
{gn.monName}: ……你看，我又在给人烤手。
