; Plays until there are four bolts of 月光纱.
@ transparent
left 2011010
墨点: 四匹【月光纱】。
? 哪儿有？ -> where
? 你在墙上写什么？ -> wall
[where]
墨点: 月亮照得到的地方。[l]祭坛，回声崖，最高的窗。
end
[wall]
墨点: “哼。”
wait 600
墨点: 练笔。
