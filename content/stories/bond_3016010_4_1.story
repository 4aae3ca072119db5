; Plays until there is one ball.
@ transparent
left 3016010
{gn.monName}: 一个【七彩毛线球】呀。远一点的探险队会带回来，[l]偶尔。
{gn.monName}: 我每天都从上面帮你看。
