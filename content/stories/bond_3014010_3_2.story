; A wish that was made in the dark.
bg bg_city_1
left kid_happy
right 3014010
镇上的孩子: 你来啦！
{gn.monName}> 对不起。晚了一个钟头。[l]你一个人，黑着灯……
镇上的孩子: 没关系，我先吹过了。
{gn.monName}> 吹什么？又没有蜡烛。
left kid_calm
镇上的孩子: 吹黑的。[l]吹了一口，你就来了。
wait 1200
{gn.monName}> ……你许了什么愿？
left kid_happy
镇上的孩子: 灵了就可以说了。
wait 700
镇上的孩子: “让它慢点跑，别摔着。”
wait 1500
{gn.monName}> ……低头。[l]再吹一次。这次有我。
