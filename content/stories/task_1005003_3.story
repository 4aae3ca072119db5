; It shines again. Next: the tavern that the sun keeps.
bg bg_stage_0503
right keeper_calm
left waking_calm
星星: 亮了吗？
{gn.myName}> 左边那个角，没亮。
星星: 那个角睡觉用。
wait 500
sound effect_glow
flash bg fff6c0 700
wait 600
left meteor_surprised
星星: 原来亮着，是暖的。
星星: 我在上面亮了那么久。[l]没人离我这么近，我不知道。
right keeper_happy
{gn.myName}> 我也暖了。
wait 800
left meteor_calm
星星: 那扇窗里的灯，旁边也有人吗？
{gn.myName}> 去酒吧问问。[l]那儿的老板，什么都照见过。
