; Plays until there are two shells.
@ transparent
right keeper_calm
left watchman_calm
守夜人: 一下一下的。不是锤子，锤子我天天听。
{gn.myName}> 【会唱歌的贝壳】？
left watchman_surprised
守夜人: 两只。[l]我有两个耳朵。
