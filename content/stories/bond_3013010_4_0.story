; 雨笠, bond 4: an invitation.
event true
bg bg_farm
right keeper_calm
left 3013010
{gn.monName}: 你……要不要进来坐坐？
{gn.myName}> 斗笠下面？会淋湿的。
{gn.monName}: 我练过了。[l]就差一块地毯。
? 我先去穿雨衣 -> no
? 地毯我带来 -> yes
[yes]
{gn.monName}: 两匹【雨丝绸】。[l]是我的亲戚，不见外。
end
[no]
event false
{gn.monName}: 那不急。[l]我等你不想穿的那天。
