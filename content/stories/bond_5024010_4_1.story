; Plays until there are eight pinches of 萤光粉.
@ transparent
left 5024010
{gn.monName}: 嗯——八撮【萤光粉】，萤火小径有。[l]今天，我跟着那个跑得最快的点。
