; The difference between applause and other noise.
@ transparent
left paipai_calm
拍拍婆婆: 拍手有讲究。叶子一下，雪两下，摔跤的人三下。
? 为什么摔跤最多？ -> fall
? 那我呢？ -> me
[fall]
left paipai_happy
拍拍婆婆: 他落得最重。
end
[me]
wait 500
left paipai_happy
拍拍婆婆: 你先落一个看看。
