; Snow and leaf always come down together, so the snow waits in mid-air. Next: a ladder.
bg bg_slope
right keeper_mitten_surprised
left paipai_calm
sound skill_snow
{gn.myName}> 雪停在半空了。
拍拍婆婆: 它在等那片叶子。说好一起落，就不先走。
? 雪不累吗？ -> tired
? 什么时候说好的？ -> when
[tired]
out left
雪: 有一点。[l]左边那几位，已经化过一回了。
-> go
[when]
拍拍婆婆: 没说过。第一年碰巧了。[l]第二年，谁都不好意思不来。
[go]
left paipai_sad
拍拍婆婆: 得有人上去，问问那片叶子。[l]我有手，可是举着。
right keeper_mitten_calm
{gn.myName}> 我有脚。
wait 500
left paipai_calm
拍拍婆婆: 那就差一架梯子。
