; Five 生锈的齿轮. Plays until they are there.
@ transparent
left bard_calm
流浪歌手: 五个【生锈的齿轮】。别擦亮。[l]擦亮了，就是另一首歌。
