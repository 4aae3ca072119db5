; The tavern on the island. Whatever comes from there takes six hours (task_1006002_1).
bg bg_4
left octopus_happy
八爪老板: 我有只手，在对面开了家酒吧。
? 够得着？ -> far
? 生意好吗？ -> good
[far]
八爪老板: 够得着。[l]就是鼓掌的时候，[r]有一下，晚六个钟头。
end
[good]
left octopus_sad
八爪老板: 好。[l]我在这儿什么都没干，就累了。
