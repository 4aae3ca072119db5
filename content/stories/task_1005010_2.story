; The end. Three knocks on the pot, as in main_1007_2; the fourth bowl there was hers. Who knocks at an open door: sys_guide_1. Half a loaf and what it is for: task_1001001_0.
; Two knocks on the door: page thirteen (task_1005009_2). Nobody says much. Leave the pauses alone.
@ stopBgm
bg bg_farm_night
right keeper_calm
left maoniang_calm
猫老板娘: 汤好了。我没碰。[l]它自己想好的。
? 轻轻敲 -> soft
? 使劲敲 -> loud
[soft]
silence
sound effect_pot
wait 700
sound effect_pot
wait 700
sound effect_pot
wait 1200
-> come
[loud]
silence
sound effect_pot
shake bg 8 0 0.7
wait 700
sound effect_pot
shake bg 8 0 0.7
wait 700
sound effect_pot
shake bg 14 0 0.8
wait 1200
[come]
out left
left maimai_happy
阿麦: 我耳朵不好。[l]肚子好。
left baker_calm
面包师: 早……哈啊……[l]是晚饭？那晚安。
left captain_happy
独眼船长: 海上都听见了！灯塔走得比我快。
left miner_surprised
老矿工: 石爪非要敲门。你家门没锁，[l]它急得直转。
left paipai_surprised
拍拍婆婆: 三下！谁摔跤了？[l]……哦，开饭。
left soaker_calm
老泡: 我们自带了水。热的。
left usher_happy
检票员: 今晚不查票。[l]我带了洞，可以当漏勺。
out left
bg bg_farm_guests
摩天轮: 我能停一分钟。[l]汤要是烫，两分钟。
flash bg fff6c0 700
灯塔: 我站远一点。[l]给大家照着。
bg bg_farm_night
left sunny_happy
太阳: 我明天早班。[l]……算了，明天再说。
out left
out right
right 1001010
叶耳> 一个，两个，三个……
wait 700
叶耳> 多一个碗。
wait 2500
left stairs_calm
楼梯管理员: ……九千零七，九千零八，九千零九。
wait 500
left stairs_happy
楼梯管理员: 到了！数完了！[l]一路上，一个打招呼的都没有！
叶耳> 你好。
wait 1200
left stairs_sad
楼梯管理员: ……一。
wait 600
out left
wait 1800
sound effect_knock
wait 900
: 笃，笃。
wait 600
外婆: 门没锁？
wait 2200
right 1001010_sad
叶耳> ……树不哭。
wait 1200
out right
out dialog
wait 1800
music bgm_memory 0.6
bg cg_table
wait 6000
raise bg 230 1500
: 阿麦：“给，半个。”
外婆> 另外半个呢？
: 阿麦：“明天。”
wait 1800
外婆> 第八页呢？我看看。
wait 2500
外婆> 怎么只写了一半。
wait 1500
{gn.myName}: 这样，明天就得再来。
raise bg 0 1500
wait 1500
out dialog
wait 6000
