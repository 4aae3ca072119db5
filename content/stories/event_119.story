; The end of the yarn that nobody has ever seen hangs on the fence. "true" brings the quest 3001001, "false" leaves it for later.
@ stopBgm
bg bg_farm
music bgm_daily 0.6
right keeper_calm
{gn.myName}> 栅栏上挂着个线头。[l]七种颜色的。
left 1001010
叶耳: 【七彩毛线球】的？[l]从来没人见过它的线头！
wait 700
right keeper_surprised
{gn.myName}> 那它的主人，现在只剩一头了。
right keeper_calm
? 打个结，回头再说 -> later
? 顺着线走 -> go
[go]
event true
out left
: 线出了牧场，往镇上去了。[l]走得不快，像在等人。
end
[later]
event false
: 你打了个结。[l]风把它解开了。
