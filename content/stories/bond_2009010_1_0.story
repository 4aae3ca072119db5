; 风瞳, bond 1: a referee who always takes part, and always wins.
event true
bg bg_farm
right keeper_calm
left 2009010
{gn.monName}: 请观众入场。
wait 1200
{gn.myName}> 哪来的观众？
{gn.monName}: 所以还没开始。
? 我给你鼓掌 -> no
? 我去请几位 -> yes
[yes]
{gn.monName}: 三块【回声石】。[l]前排，中排，后排。
end
[no]
event false
{gn.monName}: 选手不能鼓掌。[l]你专心输。
