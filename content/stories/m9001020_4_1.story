; 米糯: 万一呢
bg bg_farm
left 9001020
{gn.monName}: 问你个事。要是吃了我，它说“还行”呢？
{gn.myName}> “还行”也不错。
wait 700
{gn.monName}: 我练了这么久。[l]想听一声“再来一个”。
