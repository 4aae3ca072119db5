; What the keeper has written to everybody, all that time.
@ stopBgm
bg bg_farm_night
music bgm_memory 0.5
right keeper_calm
left 2008010
{gn.myName}> 底稿都在这儿。看得清吗？
{gn.monName}: 亲爱的{gn.myName}：很亮。请念。
{gn.myName}> “给铁匠：锄头修得真好。”
{gn.myName}> “又及：请把这封信举起来，对着灯。”
wait 1200
{gn.monName}: 请念下一封。
{gn.myName}> “给面包师：面包真软。”
{gn.myName}> “又及：请举起来，对着灯。”
wait 1500
{gn.monName}: 下一封。
{gn.myName}> “给白柚：又及：请举起来。”
wait 1800
{gn.myName}> “给守夜人：又及：醒一醒。[l]举起来。”
left 2008010_surprised
wait 2500
{gn.monName}: 亲爱的{gn.myName}……
wait 1500
left 2008010
{gn.monName}: 又及：中间写的，[l]怎么都是边上。
out left
out right
out dialog
wait 500
bg cg_photo_2008010
flash bg ffffff 700
wait 1500
wait click
