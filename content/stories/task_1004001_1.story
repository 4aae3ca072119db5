; A mitten comes by post, the left one: somewhere they are short of hands. The right one: task_1004010_2. Next: 霜叶谷.
bg bg_farm
right keeper_calm
left maimai_surprised
阿麦: 你的包裹。[l]里面是一只手套。
right keeper_surprised
{gn.myName}> 一只？
阿麦: 左手的。还有张条子。[l]“急缺人手。会拍就行。霜叶谷。”
? 拍什么？ -> what
? 右手呢？ -> right
[what]
left maimai_calm
阿麦: 没写。[l]背面写着：“困了可以换手。”
-> go
[right]
left maimai_calm
阿麦: 大概有人正戴着。
[go]
right keeper_calm
阿麦: 那儿的叶子和雪，听说是一起落的。
wait 600
left maimai_sad
阿麦: 我想象了一下。[l]扫地的人真可怜。
