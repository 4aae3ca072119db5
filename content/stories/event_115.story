; The scarecrow has a visitor tonight (task_1001004_3). "true" finishes the event and gives its reward, "false" leaves it for later.
@ stopBgm
bg bg_farm
music bgm_daily 0.6
right keeper_calm
left scarecrow_sad
稻草人: 打、打扰了。能借面镜子吗？[l]乌鸦今晚来吃饭。
? 现在不方便 -> later
? 没有镜子，我帮你看 -> look
? 你站得很好看 -> stand
[look]
left scarecrow_surprised
稻草人: 帽、帽子歪吗？
{gn.myName}> 歪的。
left scarecrow_happy
稻草人: 那就好。[l]它说过，喜欢歪的。
-> yes
[stand]
left scarecrow_surprised
稻草人: 真、真的？我站了十一年，[l]没人说过。
left scarecrow_happy
稻草人: 那我今晚就……站着吃。
[yes]
event true
稻草人: 谢谢。这个给你。[l]口袋是我的，东西是风吹进来的。
end
[later]
event false
稻草人: 没、没关系。[l]我去问问水坑。
