; After the first half of his song. The other half of the biscuit was in yesterday's hat (chat_bard_2).
@ transparent
right keeper_calm
left bard_calm
流浪歌手: 今天的帽子里，有半块饼干。
{gn.myName}> 怎么是半块？
wait 500
left bard_happy
流浪歌手: 跟昨天那半块，[l]正好拼得上。
