; Plays until there is one singing shell.
@ transparent
left 4020010
{gn.monName}: 一只【会唱歌的贝壳】，去海边的探险队会带回来。[l]请它来坐坐，不唱也行。
