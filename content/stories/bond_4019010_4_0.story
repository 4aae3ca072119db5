; 炉熊, bond 4: the old chair (m4019010_5_2).
event true
bg bg_hearth
right keeper_calm
left 4019010
{gn.monName}: 那把旧椅子，腿松了。[l]就是你坐的那把。
{gn.myName}> 我坐新的就行。
{gn.monName}: 新的是给客人的。
? 我站着吃 -> no
? 那我来修 -> yes
[yes]
{gn.monName}: 一根【铁木】就好。听说铁不认它，木也不认它。[l]叫它来。我认。
end
[no]
event false
{gn.monName}: 站着吃，肚子会掉到脚上。[l]坐地上。我也坐地上。
