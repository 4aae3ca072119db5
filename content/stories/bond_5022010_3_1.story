; Plays until there is one 潮汐晶.
@ transparent
left 5022010_sad
{gn.monName}: 一颗【潮汐晶】。水边深处，偶有。海底邮局，拿二十颗水滴晶换。
{gn.monName}: 碗，王端着。
