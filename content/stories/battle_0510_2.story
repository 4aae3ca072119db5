; It can turn round after all: glad, it is no larger than the others. That is the end of the fight.
@ transparent
right keeper_calm
left 9998024
明天: 那我……明天再来？
left 9998025
right keeper_happy
{gn.myName}> 嗯。[l]明天见。
