; Why nobody can help him.
@ transparent
right keeper_calm
left stairs_calm
楼梯管理员: 八百六，八百……啊。你来了。
? 我没说话！ -> no
? 我帮你记着 -> keep
[no]
left stairs_sad
楼梯管理员: 现在说了。[l]……一。
end
[keep]
left stairs_happy
楼梯管理员: 真的？到哪儿了？
wait 600
{gn.myName}> ……你好？
