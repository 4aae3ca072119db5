; What half a song earns.
@ transparent
right keeper_calm
left bard_calm
流浪歌手: 今天的帽子里，有一枚金币，两颗脆莓，还有半块饼干。
{gn.myName}> 怎么是半块？
wait 500
left bard_happy
流浪歌手: 他说，只听到半首。
