; Plays until there are three echo stones.
@ transparent
left 1005010
{gn.monName}: 三块【回声石】，麦浪坡有。
{gn.monName}: 我看着门。[l]它一回来，我就告诉你。
