; Tomorrows came because a board asked for one: a new one each day. And why somebody counts the stairs. The scarecrow wants his pen of task_1001004_2 again.
bg bg_stage_0507
right keeper_calm
left stairs_surprised
楼梯管理员: 原来不是台阶多。[l]是人多。
out left
明天: 请问，今天是明天吗？
{gn.myName}> 今天是今天。
明天: 那我们再等等。
left stairs_sad
楼梯管理员: 牌子上写着明天，明天们就都来了。一天一个，排了四十年。
? 让一让好吗？ -> way
? 你为什么要数楼梯？ -> why
[way]
out left
明天: 窗修好了就走。[l]没看到就走，不礼貌。
-> board
[why]
left stairs_calm
楼梯管理员: 三年前，有位老太太上去。她说，帮我数着，下来好认路。
wait 700
楼梯管理员: 我答应了。
[board]
right keeper_happy
{gn.myName}> 那就改牌子！“明”字换成“今”。
out left
left scarecrow_surprised
稻草人: 听说要、要写字。我走来的。[l]别看我的腿。
left scarecrow_calm
稻草人: 三根【晒干的木枝】。老样子。一根写字，[l]两根给我抖断。
