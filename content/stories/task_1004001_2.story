; In the valley nobody may put their hands down. Next: 排队的枫林.
bg bg_city_4
right keeper_mitten_calm
left paipai_calm
拍拍婆婆: 手套合适？好。举起来。
{gn.myName}> 举到什么时候？
拍拍婆婆: 落下来为止。
? 什么落下来？ -> what
? 大家都举着？ -> all
[what]
拍拍婆婆: 今年的最后一片叶子。[l]晚了九天。
-> why
[all]
拍拍婆婆: 全谷都举着，九天了。[l]昨晚的汤，是用胳膊肘喝的。
[why]
拍拍婆婆: 我们这儿，落一片叶子，拍一下。落一场雪，也拍。
left paipai_sad
拍拍婆婆: 要是刚放下手，它就落了呢？
right keeper_mitten_happy
{gn.myName}> 我去催催它。
left paipai_angry
right keeper_mitten_surprised
拍拍婆婆: 催？！
wait 500
left paipai_calm
right keeper_mitten_calm
拍拍婆婆: ……去问一声就好。[l]从【排队的枫林】走，别踩着号码。
