; The suitcase is saved. Next: the sea.
bg bg_shelter
right keeper_happy
left snowman_happy
{gn.myName}> 行李抢回来了。
雪人: 请给海看看。[l]我听说它从来不冻。
