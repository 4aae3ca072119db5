; After its minute (task_1003011_2): what it thinks of the half that it had never seen.
bg bg_stage_0310
摩天轮: 昨天的日落，我看全了。
? 好看吗？ -> fair
? 前一半呢？ -> first
[fair]
摩天轮: 好看。[l]它也停下来，看了我一分钟。
end
[first]
摩天轮: 前一半，看了四十年。[l]后一半，还是新的。
