; The powder mustn't pass for stars (30005). It did.
bg bg_farm
right keeper_calm
left 3017010
{gn.myName}> 昨晚亮着出门，怎么样？
{gn.monName}: 没人踩我了。[l]有十一个人对我许了愿。
right keeper_surprised
{gn.myName}> 他们把你当星星了？
{gn.monName}: 我没冒充。是他们抬头太快。
? 许的什么愿？ -> what
? 你怎么办？ -> do
[what]
{gn.monName}: 十个想喝热汤。一个想睡觉。
-> ring
[do]
{gn.monName}: 十个想喝热汤，好办。
[ring]
sound chime_hello2
wait 700
{gn.monName}: 我摇了摇铃。[l]他们就想起来，灶上正炖着。
