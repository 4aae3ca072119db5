; Plays until there is one singing shell.
@ transparent
left 1001030
{gn.monName}: 一只【会唱歌的贝壳】，小溪踏石有，去海边的探险队也会带。
{gn.monName}: 茶，[l]先别喝完。
