; Plays until there are two sticks.
@ transparent
left 2008010
{gn.monName}: 亲爱的{gn.myName}：两根【晒干的木枝】，麦浪坡有，稻草人路口也有。
{gn.monName}: 又及：信我替你收着。[l]我没有偷看。
