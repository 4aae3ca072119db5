; Plays until there are three bolts of 云絮布.
@ transparent
left 3014010
{gn.monName}: 三匹【云絮布】，蘑菇圈的树梢上就挂着。
{gn.monName}: 今天我先照着昨天的跑。[l]他们会很惊喜。
