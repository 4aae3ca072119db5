; 澜尾, bond 2: new territory in the yard.
event true
bg bg_farm
right keeper_calm
left 5022010
{gn.monName}: 昨夜有雨。院里多了一处国土。
{gn.myName}> 那个水坑？
{gn.monName}: 王要巡视。[l]你转过去。
? 我转过去 -> no
? 我也想踩 -> yes
[yes]
{gn.monName}: 大胆。
wait 700
{gn.monName}: ……先修边界。三块【河心卵石】。
end
[no]
event false
sound skill_water
shake bg 6 0 0.85
{gn.myName}> 我听见了。
{gn.monName}: 没有。
