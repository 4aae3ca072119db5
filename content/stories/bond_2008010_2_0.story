; 灯羽, bond 2: its holes say 晚安 when held up to the light. One reader has answered (m2008010_4_2).
event true
bg bg_farm
right keeper_calm
left 2008010
{gn.monName}: 亲爱的{gn.myName}：请看，我的第一封回信。
: “来信收到。纸被虫子蛀了，请换一张。”
wait 700
{gn.myName}> 那不是虫子。那是你戳的“晚安”。
{gn.monName}: 又及：他说了“请”。
? 告诉他，不是虫子 -> no
? 那就换一张给他 -> yes
[yes]
{gn.monName}: 亲爱的{gn.myName}：要两匹【雨丝绸】。[l]又及：虫子不吃那个。
end
[no]
event false
{gn.monName}: 亲爱的{gn.myName}：已经告诉他了。[l]又及：写在边上了。
