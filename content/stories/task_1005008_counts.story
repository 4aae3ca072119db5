; Whoever asks makes him begin again. Plays until level 33.
@ transparent
left stairs_calm
楼梯管理员: 等我数完。[l]牧场满三十三级就数完了。
left stairs_sad
楼梯管理员: ……刚才数到哪儿了？[l]一。
