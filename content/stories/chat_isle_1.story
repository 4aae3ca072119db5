; Two who have known each other for thirty years, since yesterday (task_1006004_1).
@ transparent
right keeper_calm
left isle2_calm
对面: 它刚走。今天来了两趟。
? 来做什么？ -> what
? 聊了什么？ -> talk
[what]
对面: 没什么事。[l]坐坐。
end
[talk]
对面: 它不说话。[l]我往里让一让，它就坐下了。
