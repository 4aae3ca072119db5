; Plays until there are three 空白晶.
@ transparent
left 4021010
{gn.monName}: 三颗【空白晶】，萤火小径有。[l]你可以走快一点。我今天不会更好看了。
