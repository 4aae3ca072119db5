; The half snowman can't come to spring, but its suitcase can. Yes (also a skip) takes the quest.
event true
bg bg_shelter
right keeper_calm
left snowman_sad
雪人: 我算过了。等春天到，我就到不了了。
wait 900
left snowman_calm
雪人: 行李能替我去吗？[l]去暖和的地方看看。
? 您再等等 -> no
? 里面装着什么？ -> what
? 交给我 -> yes
[what]
雪人: 我。[l]冬天多出来的那部分。
[yes]
left snowman_happy
雪人: 谢谢。
left snowman_surprised
雪人: ……刚才，有谁把它拿走了。它们以为是冰激凌。
end
[no]
event false
left snowman_calm
雪人: 好。[l]我别的不会，等最会了。
