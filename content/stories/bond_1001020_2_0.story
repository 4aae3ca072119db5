; 焰苗, bond 2: no praise beside the hay (m1001020_2_2). There was one on the keeper's tongue.
event true
bg bg_farm
right keeper_calm
left 1001020
{gn.monName}: 你刚才想夸我。
{gn.myName}> 我什么都没说。
{gn.monName}: 你咽下去了。[l]我看着它下去的。
{gn.myName}> 旁边是干草堆。
? 走远一点，再夸 -> no
? 备点水，再夸 -> yes
[yes]
{gn.monName}: 五颗【水滴晶】。夸一句，滴一滴。[l]五句。不多吧？
end
[no]
event false
{gn.monName}: 走远了，[l]就不是那一句了。
