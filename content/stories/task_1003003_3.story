; The kid has found the form, and eaten one word of it. 不同意 has become 同意. Next: the stamp, 鬼屋后门.
bg bg_stage_0303
right keeper_calm
left kid_happy
镇上的孩子: 主角来了！[l]这张是我的台词吗？
{gn.myName}> 是请假条。你嘴边是什么？
left kid_surprised
镇上的孩子: 它粘着糖，我就咬了一小口。就一个字。
? 哪个字？ -> which
? 甜吗？ -> sweet
[sweet]
left kid_sad
镇上的孩子: 别的都甜。[l]就那个字，苦的。
[which]
wait 400
right keeper_surprised
{gn.myName}> “园长意见：……同意。”
wait 700
left kid_calm
镇上的孩子: “不”不好吃。
out left
wait 300
left usher_happy
检票员: 还差一个章！盖章的，在【鬼屋后门】里面。
