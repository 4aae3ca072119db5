; Plays until there are six pinches of 萤光粉.
@ transparent
left unlit_calm
星星: 六撮【萤光粉】，【排队坑】里有。[l]不急，我先看别人亮。
