; A light for somebody's first birthday. Next: how loud a valley can clap.
bg bg_spring
left twelfth_sad
right 3014010
top right
烛尾> 谁过生日？
第十二块: 没有人。
烛尾> 那就你吧。[l]火都带来了。
wait 500
flash bg fff6c0 600
sound spark_joy
left twelfth_happy
第十二块: 烫！[l]……对，就是这个！
烛尾> 许个愿，然后吹——
shake left 12 0 0.85
left twelfth_gold_surprised
right 3014010_surprised
第十二块: 别吹！
wait 700
out right
right keeper_mitten_happy
{gn.myName}> 许了什么愿？
left twelfth_gold_calm
第十二块: 说出来就不灵了。
wait 900
第十二块: ……不用很多人。[l]一个就行。
