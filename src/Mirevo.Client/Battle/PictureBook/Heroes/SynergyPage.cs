namespace Mirevo.Client.Battle;

/// <summary>A race or class, and what each tier of it needs and does.</summary>
public abstract class SynergyPage<T> : BookPage<T> where T : SynergyPage<T>
{
    public UIGroupEffectElement Synergy;

    /// <param name="arg">Its id, or the badge of a line-up, which also knows the tier that the line-up reaches.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is uint id)
            Synergy.FreshView(id, -1, isSimpeDes: false);
        else if (arg is UIPicGroupBuff { Data: var reached })
            Synergy.FreshView(reached.Id, reached.EffectNum - 1, isSimpeDes: false);
    }
}

public class UIPicBookBattleRace : SynergyPage<UIPicBookBattleRace>;

public class UIPicBookStrategyRace : SynergyPage<UIPicBookStrategyRace>;

public class UIPicBookBattleStrategyRace : SynergyPage<UIPicBookBattleStrategyRace>;
