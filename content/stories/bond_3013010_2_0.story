; 雨笠, bond 2: its letters wash out.
event true
bg bg_farm
right keeper_calm
left 3013010
{gn.monName}: 我给你写了封信。
{gn.myName}> 这是一张蓝色的纸。
{gn.monName}: 刚才还有字。[l]我一紧张，下大了。
? 你念给我听 -> no
? 写在不怕水的东西上？ -> yes
[yes]
{gn.monName}: 【河心卵石】！它们在水里住了一百年。[l]要四块，一块一个字。
end
[no]
event false
left 3013010_happy
{gn.monName}: 念？[l]当着你的面？
out left
wait 400
