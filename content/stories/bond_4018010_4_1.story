; Plays until there are six pinches of 萤光粉.
@ transparent
left 4018010
{gn.monName}: 咚。六撮【萤光粉】，萤火小径有。[l]今天那一点，我先空敲。
