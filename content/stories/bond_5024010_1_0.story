; 云鲸, bond 1: small clouds sit in the trees (30004).
event true
bg bg_farm
right keeper_calm
left 5024010
{gn.monName}: 嗯——树梢上，挂着几朵小的。
{gn.myName}> 【云絮布】？大家拿它做衣服。
{gn.monName}: 嗯——它们飘累了，坐一会儿。
? 让它们多坐会儿 -> no
? 我去接它们下来 -> yes
[yes]
{gn.monName}: 嗯——四匹。[l]不。四位。
end
[no]
event false
{gn.monName}: 嗯——好。[l]我也坐会儿。
