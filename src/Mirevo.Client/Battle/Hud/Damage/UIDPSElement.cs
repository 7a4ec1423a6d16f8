namespace Mirevo.Client.Battle;

/// <summary>What a kind of piece has done in the fight, as a bar.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIDPSElement")]
public class UIDPSElement : Component
{
    public Image Image_Icon;

    /// <summary>By quality.</summary>
    public UIImageSwitch ImageSwitch_Bg;
    public UIImageSwitch ImageSwitch_Star;
    public UIImageProgressTween ImageProgress_DPS;
    public Text Text_DPS;

    /// <summary>Shares of the bar: blows, and skills from the other end.</summary>
    public Image Img_BaseDmg, Img_SkillDmg;

    uint _shown;

    /// <param name="progress">Against the best piece.</param>
    /// <param name="baseDmgPercent">How much of it were blows.</param>
    public void FreshView(BattlePlayerChessmanStat? stat, float progress, float baseDmgPercent)
    {
        if (stat is null)
            return;
        Node.SetActive(true);
        if (_shown != stat.ChessId)
            ShowPiece(BattleChessCardResManager.Instance.GetResById(_shown = stat.ChessId));
        Text_DPS.Content = Utility.ToCachedString((int)Math.Min(stat.TotalDamage, int.MaxValue));
        (Img_BaseDmg.FillAmount, Img_SkillDmg.FillAmount) = (baseDmgPercent, 1 - baseDmgPercent);
        ImageProgress_DPS.FreshValue(progress);
    }

    /// <summary>The bar starts again.</summary>
    public void ClearBar() => ImageProgress_DPS.FreshValueNoTween(0);

    public void ClearView()
    {
        ClearBar();
        Node.SetActive(false);
    }

    /// <summary>Before the first values come: they let it grow.</summary>
    protected override void HookWake()
    {
        ImageProgress_DPS.Install();
        ClearBar();
    }

    void ShowPiece(ChessCardRes piece)
    {
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(piece.CardResId));
        ImageSwitch_Star.SetImage(UIStarUpMountElement.StarsOf(piece) - 1);
        ImageSwitch_Bg.SetImage((int)piece.Quality);
    }
}
