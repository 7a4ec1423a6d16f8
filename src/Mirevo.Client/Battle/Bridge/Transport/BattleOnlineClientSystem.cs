namespace Mirevo.Client.Battle;

[BattleSystem, NoAutoCreate, RunIn(typeof(BattleEnterGroup)), RunBefore(typeof(BattleCommandSystem))]
public sealed class BattleOnlineClientSystem : BattleClientSystem<NetFrameProcessor>;
