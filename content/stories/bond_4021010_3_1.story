; Plays until there are three sticks.
bg bg_farm_night
right keeper_calm
{gn.monName}: 是你吗？[l]不是的话，这儿没有人。
{gn.myName}> 三根【晒干的木枝】，我去坡上捡。
