; To be up at three one must have slept. Plays until level 28.
@ transparent
left paipai_calm
拍拍婆婆: 要熬到三点，得先攒觉。[l]全谷都去睡了。闹钟放这儿，响一下，崖还两下。
? 那我呢？ -> me
? 要睡多久？ -> long
[me]
拍拍婆婆: 忙你的。牧场满二十八级，就来叫醒我们。[l]轻一点，先叫手。
end
[long]
拍拍婆婆: 睡到你的牧场满二十八级。[l]九天的觉，打折补。
