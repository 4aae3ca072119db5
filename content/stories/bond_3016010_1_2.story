; Somebody wants to touch the string.
bg bg_city_1
left kid_surprised
right 3016010
镇上的孩子: 它的线呢？
? 很细 -> thin
[thin]
left kid_calm
镇上的孩子: 真的，好细！我能摸摸吗？
? 给他摸 -> touch
? 小心，别扯断 -> care
[touch]
镇上的孩子: ……滑滑的。
-> pull
[care]
镇上的孩子: 我轻轻的。……摸到了。
[pull]
left kid_happy
镇上的孩子: 我拉了一下！它停住了！
wait 900
{gn.monName}> 他拉得真好呀。
wait 600
{gn.monName}> 我差点以为，[l]真的有一根。
