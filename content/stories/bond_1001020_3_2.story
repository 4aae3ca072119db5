; No ground: it is dark behind the henhouse. The child has hidden too well.
right 1001020
{gn.monName}> 找到你了。
left kid_surprised
镇上的孩子: 不算！你一路亮着，[l]是我先看见你的！
{gn.monName}> ……那你藏得真好。
left kid_sad
镇上的孩子: 太好了。[l]他们都回家吃饭了。
wait 1200
镇上的孩子: 你怕黑吗？
? 怕黑的是桌子 -> table
? （不说话） -> quiet
[table]
wait 900
{gn.monName}> 桌子没来。
[quiet]
wait 1800
right 1001020_sad
{gn.monName}> ……我怕。
wait 1500
: 你蹲下来，把【萤光粉】抹在孩子的鞋上。[l]鞋亮了。
left kid_surprised
wait 900
left kid_happy
镇上的孩子: 那我走前面。[l]我照你。
