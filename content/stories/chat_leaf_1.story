; After the last one has fallen (task_1004010_2): the next in the queue hangs there already.
bg bg_stage_0410
明年的叶子: 我是明年的。先来占个位子。
? 还有一年呢 -> early
? 这一年做什么？ -> plans
[early]
明年的叶子: 上一片也这么说。[l]一转眼，就轮到它了。
end
[plans]
明年的叶子: 练落地。[l]听说底下，有人鼓掌。
