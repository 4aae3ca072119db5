; Cabin seven and the other half of the sunset. Another page seven (task_1001008_2), the bard's song whole (chat_bard_1), and who pushed that night.
@ stopBgm
bg bg_stage_0310
right keeper_calm
left usher_surprised
检票员: 七号舱……没有人。
{gn.myName}> 有便当。双份，还热着。
left usher_calm
检票员: 每圈到顶，太阳都给它热一次。
{gn.myName}> 底下压着一张纸。
外婆的信> 第七页。到了最高的地方，别说话。
out left
out right
out dialog
wait 700
bg cg_sunset
sound effect_wheelstop
wait 4000
摩天轮: ……
wait 1500
摩天轮: 原来后一半，这么慢。
wait 900
摩天轮: 它常来吗？
检票员: 每天。
wait 1200
摩天轮: 每天。[l]我每天，都刚好转过去。
wait 900
sound town_3
旋转木马: ♪ 太阳停了一分钟……
流浪歌手: ♪ ……于是月亮也留下来了。
wait 1200
bg bg_stage_0310
music bgm_memory 0.5
right keeper_happy
left director_calm
园长: 一，二——
sound effect_wheel
bg bg_stage_0310_1
shake bg 5 0 0.9
wait 650
bg bg_stage_0310_2
shake bg 7 0 0.9
wait 650
bg bg_stage_0310_3
shake bg 9 0 0.92
wait 650
sound effect_wheel 0.7
bg bg_stage_0310
wait 200
bg bg_stage_0310_1
wait 200
bg bg_stage_0310_2
wait 200
bg bg_stage_0310_3
wait 200
bg bg_stage_0310
wait 200
left director_surprised
园长: 动了！[l]……才推了一下！
bg bg_stage_0310_1
wait 200
bg bg_stage_0310_2
wait 200
bg bg_stage_0310_3
wait 200
bg bg_stage_0310
wait 200
right keeper_calm
left director_sad
园长: 上回，我推了你一整夜。
out left
摩天轮: 我知道。
wait 900
摩天轮: 我在里面，[l]也推了一整夜。
wait 700
bg bg_stage_0310_1
wait 200
bg bg_stage_0310_2
wait 200
bg bg_stage_0310_3
wait 200
bg bg_stage_0310
wait 200
left director_happy
: 检票口挂出一块新牌子。[l]“每天日落，停一分钟。阴天照停。”
