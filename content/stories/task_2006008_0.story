; Whoever brings the postcards (task_2005011_1) has never had a letter himself. Yes (also a skip) takes the quest.
event true
bg bg_farm
right keeper_calm
left maimai_calm
阿麦: 邮差送了一辈子信。[l]今天我问他，你自己有信吗？
{gn.myName}> 他怎么说？
wait 900
left maimai_sad
阿麦: 他翻了翻包，[l]说，今天没有。
? 改天再写 -> no
? 他住哪儿？ -> where
? 我们给他写一封 -> yes
[where]
阿麦: 没人知道。[l]他总是在路上。
[yes]
left maimai_happy
阿麦: 我起头！“你好”。
wait 900
left maimai_calm
阿麦: ……后面的，大家帮忙想想。
end
[no]
event false
阿麦: 行。我先贴邮票。[l]给信占个位子。
