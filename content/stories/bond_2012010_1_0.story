; 炭丸, bond 1: what is cold gets hugged.
event true
bg bg_farm_night
right keeper_calm
left 2012010
{gn.monName}: 那个。凉的。
{gn.myName}> 月亮？
{gn.monName}: 挂了一晚上，没人抱。
? 太高了，抱不着 -> no
? 我叫它下来 -> yes
[yes]
{gn.myName}> 四颗【水滴晶】，倒一滩水，它就下来了。
wait 700
{gn.monName}: 一叫就来？[l]……它是真冷。
end
[no]
event false
{gn.monName}: 那我先张着手。[l]它总会困的。
