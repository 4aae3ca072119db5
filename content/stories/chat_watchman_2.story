; What a watchman dreams.
@ transparent
left watchman_sad
守夜人: 我刚才梦见自己在睡觉。
? 那不是正好？ -> good
? 睡得香吗？ -> well
[good]
守夜人: 梦里那个我，也在值班。
-> end2
[well]
守夜人: 不香。老有个人来问我，睡得香吗。
[end2]
wait 700
left watchman_calm
守夜人: 算加班……[wait=600]呼……
