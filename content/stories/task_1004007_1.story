; Her arms are tired and have a bath. They were asleep, all of them. It must fall once more, and it has gone cold. Until a 烛尾 has grown up: task_1004007_wait.
bg bg_stage_0405
right keeper_mitten_calm
left paipai_calm
拍拍婆婆: 胳膊举酸了，来泡泡。[l]手留在外面。
{gn.myName}> 它是九天前，半夜三点落的。
wait 500
left paipai_surprised
拍拍婆婆: 半夜三点？！
wait 900
left paipai_sad
拍拍婆婆: 我们睡着了。[l]全谷的手，都在被窝里。
? 现在补上，行吗？ -> late
? 它以为自己落得不好 -> bad
[late]
拍拍婆婆: 掌声不能补。[l]补的那叫拍灰。
-> again
[bad]
wait 700
拍拍婆婆: 没有落得不好的。[l]只有睡得太好的。
[again]
left paipai_calm
拍拍婆婆: 请它再落一次。[l]这回，我们醒着。
{gn.myName}> 它把一池水泡热了，自己凉了。
拍拍婆婆: 养大一只【烛尾】。那尾巴上的火，借一点不会少。
