; A cloud in the way.
bg bg_4
left sunny_calm
太阳: 今天有朵云，挡了我一下午。
? 生气吗？ -> angry
? 您怎么办？ -> do
[angry]
left sunny_happy
太阳: 没有。[l]我睡了一下午。
end
[do]
left sunny_happy
太阳: 我把脚伸出去一点。[l]你们管那叫晚霞。
