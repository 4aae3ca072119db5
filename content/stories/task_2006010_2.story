; Somebody knocks at the door that was left over (task_2006003_2), and stands before the picture (task_2006007_2). The letter: task_2006008_1 to _3.
; He never says that it is for him. Leave the pauses alone.
@ stopBgm
bg bg_farm_door_night
wait 900
sound effect_knock
wait 900
right keeper_calm
left maimai_surprised
阿麦: 谁在敲门？
{gn.myName}> 草地上那扇。
阿麦: 那扇没有墙！他绕过来不就——
out left
外婆: 嘘。
wait 1200
外婆: 谁呀？
wait 900
邮差: 我。
wait 900
left postman_calm
邮差: 打扰了。有封信，我送了好多天。[l]全都问遍了，查无此人。
{gn.myName}> 写给谁的？
邮差: 写着，“邮差收”。
wait 1500
邮差: 您认识他吗？
wait 2200
? 认识 -> know
? 你叫什么名字？ -> name
[know]
left postman_happy
邮差: 太好了。[l]他在家吗？
wait 1500
{gn.myName}> 刚到。
-> stand
[name]
邮差: 邮——
wait 2400
[stand]
left postman_surprised
wait 1500
music bgm_memory 0.5
邮差: ……
wait 1500
邮差: 我没收过信。
邮差: 收信的人，[l]一般怎么站？
wait 1200
out right
外婆> 坐着。
wait 900
外婆> 汤还热。
wait 1800
left postman_sad
: 他把信看了很久。[l]一个“好”字，一个手印，一圈茶。
wait 2200
邮差: 写得真长。
wait 2200
邮差: 门上那张画，[l]这边是不是还缺一位？
out left
out dialog
wait 700
bg cg_table
wait 4500
raise bg 230 1500
: 墨点：“不缺了。”
wait 2200
bg bg_farm_door_night
right keeper_happy
left maimai_happy
阿麦: 明天还送信吗？
left postman_happy
邮差: 送。
wait 900
邮差: 明天这封，是我写的。
