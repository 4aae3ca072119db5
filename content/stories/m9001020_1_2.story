; 米糯: 躺好了
bg bg_farm
left 9001020
{gn.monName}: 我躺好了。
{gn.myName}> 这是洗碗池。
wait 500
{gn.monName}: 难怪床这么凉。
