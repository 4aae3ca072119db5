; In the middle of the fight in 雾角崖: the fog calls the keeper's name.
@ transparent
right keeper_surprised
雾: {gn.myName}——
{gn.myName}> 谁在叫我？
雾: 你先别答应。[l]我还没想好叫你干什么。
