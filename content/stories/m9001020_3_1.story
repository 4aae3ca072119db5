; 米糯: 塞牙
bg bg_farm
left 9001020
{gn.monName}: 磐角说，我塞牙。
{gn.myName}> 它是一座山，什么都塞牙。
{gn.monName}: 它很客气。它说：“失礼了，您还在。”
