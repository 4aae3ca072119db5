; The candle has thought of it by itself. It has never been out. Next: the song, 月汐祭坛.
bg bg_stage_0205
right keeper_calm
left captain_calm
独眼船长: 蜡烛，一岁一根。它几岁？
{gn.myName}> 没人知道。
独眼船长: 那就点一根，[l]大的。
{gn.myName}> 多大的？
wait 600
left lighthouse_calm
灯塔: 我这么大的，行吗？
left captain_angry
独眼船长: 你又挪窝！[l]……你站在蛋糕上？
left lighthouse_calm
灯塔: 我没动。是蛋糕漂过来了。
? 脚下软吗？ -> soft
? 它会把你吹灭的 -> blow
[soft]
灯塔: 软。[l]有一股脆莓味。
-> wish
[blow]
灯塔: 我亮了一辈子。[l]没有人吹过我。
[wish]
wait 600
left captain_sad
独眼船长: 你灭了，今晚的船怎么办？
wait 700
left lighthouse_calm
灯塔: 今晚没有船。
wait 900
灯塔: 你们都在这儿。
