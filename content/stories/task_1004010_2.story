; It falls once more, and this time they are awake. The right mitten (task_1004001_1), a bag like the baker's (task_1001013_1), and what comes over the ridge from 星落原.
@ stopBgm
bg bg_lastleaf_night
right keeper_mitten_calm
left twelfth_gold_sad
第十二块: 要是这回，也落得不好呢？
? 没有落得不好的 -> good
? 灯都亮着 -> light
[good]
第十二块: 你怎么知道？
{gn.myName}> 我来的路上，看了一地。
-> jump
[light]
第十二块: ……嗯。[l]从这儿看，像落了一地的星星。
[jump]
wait 700
left twelfth_gold_calm
第十二块: 那我，落了。
out left
out right
out dialog
wait 900
sound whoosh
bg cg_applause
wait 3600
sound effect_clap
wait 1300
sound effect_clap
wait 900
sound effect_applause
wait 5200
最后一片叶子: 到我了。
wait 1500
sound skill_snow
: 叶子落下来。雪也落下来。[l]谁都没有先走。
wait 1500
bg bg_lastleaf_after
music bgm_memory 0.5
right keeper_mitten_happy
left twelfth_happy
第十二块: 原来，是这个声音。
wait 1200
left twelfth_gold_calm
第十二块: 山那边的，都没听过。
right keeper_mitten_surprised
{gn.myName}> 山那边？
第十二块: 星落原。每天晚上，都有谁落下来。[l]那儿没有人鼓掌。
wait 900
sound effect_drop
: 有什么落在你的手套上。[l]不是雪。是热的。
left paipai_surprised
拍拍婆婆: ……又一位。
wait 900
left paipai_calm
拍拍婆婆: 这个袋子带上。
{gn.myName}> 空的？
right keeper_mitten_calm
拍拍婆婆: 今晚的掌声。[l]到了那边，再打开。
wait 700
left paipai_happy
right keeper_mitten_happy
拍拍婆婆: 还有右手的手套。
wait 900
拍拍婆婆: 去吧。[l]那边缺人手。
