; The egg came home from the bath (task_1004006_2). Plays until a 烛尾 has grown up.
@ transparent
left paipai_calm
拍拍婆婆: 这儿带回去的那枚蛋，就是【烛尾】。[l]放进窝里，别拍它。
