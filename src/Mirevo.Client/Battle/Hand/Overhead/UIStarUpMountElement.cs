namespace Mirevo.Client.Battle;

/// <summary>The stars of a piece, above it.</summary>
public class UIStarUpMountElement : Component
{
    /// <summary>Cards up to this number have three stars where their row names none.</summary>
    const uint LastHero = 1999;

    public UIImageSwitch Stars;
    [Optional] public Animator? Anim;

    public void FreshView(UIChessmanMountElement owner)
    {
        if (owner.MountData?.GetCardData() is not { IsNotNull: true, Res: { } card })
        {
            ClearView();
            return;
        }
        Stars.SetImage(StarsOf(card) - 1);
    }

    public void ClearView() => Node.SetActive(false);

    public void PlayerStarUpAnim(int starCount) => PlayStarUp(Anim, starCount);

    /// <summary>New stars jump.</summary>
    public static void PlayStarUp(Animator? stars, int starCount)
    {
        if (starCount is 2 or 3)
            stars.DoSetTrigger(starCount == 2 ? "Starup_2" : "Starup_3");
    }

    /// <summary>As they are shown: 1 to 3.</summary>
    public static int StarsOf(ChessCardRes card) => (int)card.CardLvl is var stars and > 0 ? stars : card.CardResId <= LastHero ? 3 : 0;
}
