; A snowman lost half of itself to a guest, and doesn't mind. The guest asked for stones. Next: the bath.
bg bg_shelter
right keeper_mitten_surprised
left snowman_calm
雪人: 你好。去春天的车，是在这儿等吗？
{gn.myName}> 您少了半边。
雪人: 九天前，有位客人坐在我旁边。[l]很热情。
? 疼吗？ -> hurt
? 什么样的客人？ -> who
[hurt]
left snowman_happy
雪人: 不疼。原来暖和是这样的。[l]半边就够了。
-> ask
[who]
雪人: 黑黑的，冒着烟。[l]一直在说对不起。
[ask]
right keeper_mitten_calm
left snowman_calm
雪人: 它问我：“你们这儿，落下来的，都有人鼓掌吗？”
雪人: 我说，都有。
wait 1200
left snowman_sad
雪人: 它坐了一会儿。[l]又问，哪儿的石头最多。
{gn.myName}> 您怎么说？
left snowman_calm
雪人: 我说，澡堂。
