; A ladder of wood that has made its peace. Plays until there is enough.
@ transparent
left paipai_calm
拍拍婆婆: 做梯子，要五块【老榆木芯】。[l]那种木头想得开，踩着不吱声。
? 枫木不行吗？ -> maple
? 五块够高吗？ -> high
[maple]
left paipai_angry
拍拍婆婆: 踩着人家的亲戚，上去问话？
end
[high]
拍拍婆婆: 不够。[l]剩下的，踮脚。
