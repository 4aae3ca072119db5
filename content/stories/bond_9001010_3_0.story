; 糖糯, bond 3: to be the strength that opens a door is its dream (m9001010_3_1). It can only roll downhill.
event true
bg bg_farm
right keeper_calm
left 9001010
{gn.monName}: 昨晚，您没力气开门。[l]在门口坐了很久。
{gn.myName}> 你看见了？
{gn.monName}: 我马上就出发了。
wait 1500
{gn.monName}: ……刚到。
? 窗台到门口，才三步 -> steps
? 一路辛苦了 -> thanks
[steps]
{gn.monName}: 是平地。[l]我只会下坡。
-> yes
[thanks]
{gn.monName}: 不辛苦。[l]平地，都是风在推。
[yes]
{gn.myName}> 我搭个坡，通到门口。三块【老榆木芯】。
{gn.monName}: 请搭陡一点。[l]您累得很快。
