; In the middle of the trial: the jury wants to be heard by the witness, from very near.
@ transparent
left crab_sad
螃蟹先生: 大人，他们要“亲自问问”证人！
right keeper_calm
{gn.myName}> 证人站我后面。[l]你站证人后面。
