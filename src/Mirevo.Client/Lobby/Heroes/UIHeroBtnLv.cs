namespace Mirevo.Client.Lobby;

/// <summary>Shows the hero with so many stars.</summary>
public class UIHeroBtnLv : Component
{
    const float NotReached = .35f;

    public Image Star;

    /// <summary>It is on display.</summary>
    public Node picNoChoose;

    /// <summary>The player has reached it and not looked at it yet.</summary>
    public Node RedTip;

    Action<ChessCardRes>? _action;
    ChessCardRes? _hero;

    /// <param name="shown">The star on display.</param>
    public void InitUI(ChessCardRes hero, uint shown, Action<ChessCardRes> action)
    {
        (_hero, _action) = (hero, action);
        Star.Color = Color.White.WithAlpha(SelfPlayerInfo.ChessUnlockInfo.CheckIsUnLock(hero.CardResId, hero.CardLvl) ? 1 : NotReached);
        picNoChoose.SetActive(hero.CardLvl == shown);
        RedTip.SetActive(ChessCardResManager.IsNew(hero.CardResId, hero.CardLvl));
    }

    public void OnBtnClick()
    {
        if (!picNoChoose.ActiveSelf)
            _action?.Invoke(_hero!);
    }
}
