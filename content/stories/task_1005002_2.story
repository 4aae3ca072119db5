; Headquarters, and a board that has been right for forty years. Somebody hammers up there. Next: the star's light.
@ stopBgm
bg bg_xiehui_5
music bgm_memory 0.6
right keeper_surprised
left baiyou_hat_calm
白柚: 欢迎来到总部。我来代班。[l]这儿的新人迷路，得带干粮。
right keeper_calm
{gn.myName}> 最高的那扇窗，怎么走？
白柚: 维修中。您看牌子。
: 牌子上写着：“明天修好。”
? 那我明天来 -> come
? 挂了多久了？ -> long
[come]
白柚: 四十年来，大家都这么说。[l]牌子一个字都没换过。
-> knock
[long]
白柚: 四十年。一个字都没换过。[l]它每天都对。
[knock]
wait 700
sound effect_pot 0.4
: ……当。
right keeper_surprised
{gn.myName}> 上面有人？
白柚: 修窗的。每晚敲几下。刚来的人睡不着。
left baiyou_hat_happy
白柚: 住久了，哪天不敲，才睡不着。
out right
right 1001010
wait 600
right 1001010_sad
叶耳> ……秋天到了。
