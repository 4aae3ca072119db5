; What the hands do in summer.
@ transparent
left paipai_calm
拍拍婆婆: 夏天什么都不落。我们就练手。
? 怎么练？ -> how
? 不无聊吗？ -> dull
[how]
拍拍婆婆: 拍蚊子。[l]它们以为是在鼓掌，越来越多。
end
[dull]
left paipai_sad
拍拍婆婆: 去年夏天掉了一颗杏。[l]全谷都哭了。
