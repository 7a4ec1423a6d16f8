namespace Mirevo.Client.Battle;

/// <summary>The gold of the player being watched.</summary>
sealed class Purse(UIBattleInfoPanel hud)
{
    int _shown = -1, _last;

    public RoundIncome Income { get; private set; }

    /// <summary>A new round tells its income.</summary>
    public void Show()
    {
        var player = BattleLogicHelper.LockPlayer!.playerCPPCore;
        if (player.current_gold == _shown)
            return;
        _shown = player.current_gold;
        hud.Text_Money.Content = Utility.ToCachedString(_shown);
        Income = RoundIncome.Of(player);
    }

    /// <summary>That of another player.</summary>
    public void Change()
    {
        (_shown, _last) = (-1, BattleLogicHelper.LockPlayer!.playerCPPCore.current_gold);
        Show();
    }

    public void OnChange(int gold)
    {
        if (gold < _last)
            hud.FX_Money.DoPlay("spend");
        _last = gold;
    }
}
