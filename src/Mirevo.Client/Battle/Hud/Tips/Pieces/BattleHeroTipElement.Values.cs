namespace Mirevo.Client.Battle;

public partial class BattleHeroTipElement
{
    public Image Image_Head;
    public Text Text_HeroName;
    public UIImageSwitch ImageSwitch_AtkType, ImageSwitch_Stars, ImageSwitch_Rank;
    public RectNode GroupPoint;
    public UIImageProgressTween ImageProgress_Hp, ImageProgress_Mp;
    public Text Text_Hp, Text_Mp;
    public Node MpContent;

    /// <summary>Attack, speed, range, recovery, armour, magic armour.</summary>
    public Text?[] Values = [];

    /// <summary>Explains the values in words.</summary>
    public Button Button_AttributeAction;
    public UITextValueElement DesWindow;

    readonly int[] _shown = new int[Enum.GetValues<Number>().Length];
    UIChessmanTotemElement? _signs;
    bool _isChanged, _isFighting, _isToDescribe;

    /// <summary>What is written only when it changes. <see cref="Values"/> begins with the attack.</summary>
    enum Number { Hp, MaxHp, Mp, MaxMp, Attack, Speed, Range, Recovery, Armour, MagicArmour, SkillPause, SkillPlus }

    public void OpenDesWindow()
    {
        DesWindow.Node.SetActive(true);
        _isChanged = _isToDescribe = true;
    }

    public void CloseDesWindow() => DesWindow.Node.SetActive(false);

    void SetData(CardShowView shown)
    {
        Array.Fill(_shown, int.MinValue);
        var card = shown.ChessData.Res!;
        Image_Head.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(card.CardResId));
        (Text_HeroName.Content, Text_HeroName.Color) = (shown.GetName(), UIBattleHelper.GetChessmanQualityColor(card.Quality));
        ImageSwitch_AtkType.SetImage(shown.IsMelee() ? 0 : 1);
        var stars = UIStarUpMountElement.StarsOf(card);
        ImageSwitch_Stars.Node.SetActive(stars > 0);
        ImageSwitch_Stars.SetImage(stars - 1);
        ImageSwitch_Rank.SetImage((int)card.Quality);
        GroupPoint.SetActive(shown.IsHero);
        if (shown.IsHero)
        {
            if (_signs == null && (_signs = UIBattleHelper.GetChessmanTotemElement()) != null)
                _signs.Node.ResetTransfrom(GroupPoint);
            _signs?.FreshView(shown.ChessData, true);
        }
        ChangeSkillInfo(shown.IsHero ? (uint)shown.GetSkillID() : 0);
        Image_SkillCD.FillAmount = shown.GetSkillCdRatio();
        shown.ReFreshAttribte();
        ImageProgress_Hp.FreshValueNoTween(Share(shown.GetCurHp(), shown.GetMaxHp()));
        ImageProgress_Mp.FreshValueNoTween(Share(shown.GetCurMp(), shown.GetMaxMp()));
        shown.DisposeAtt();
    }

    /// <summary>
    /// Texts are written only when their numbers change. Between fights only items change them, so the core isn't asked in each frame.
    /// </summary>
    void FreshAttribute(CardShowView shown)
    {
        shown.ReFreshAttribte();
        var (hp, maxHp, mp, maxMp) = (shown.GetCurHp(), shown.GetMaxHp(), shown.GetCurMp(), shown.GetMaxMp());
        if (Changes(Number.Hp, hp) | Changes(Number.MaxHp, maxHp))
        {
            ImageProgress_Hp.FreshValue(Share(hp, maxHp));
            Text_Hp.Content = $"{hp}/{maxHp}";
        }
        if (Changes(Number.Mp, mp) | Changes(Number.MaxMp, maxMp))
        {
            MpContent.SetActive(maxMp > 0);
            var share = Share(mp, maxMp);
            if (ImageProgress_Mp.GetCurProgress() > share)
                ImageProgress_Mp.FreshValueNoTween(0);
            ImageProgress_Mp.FreshValue(share);
            Text_Mp.Content = $"{mp}/{maxMp}";
        }
        if (Changes(Number.Attack, shown.GetCurAtk()))
            Write(Number.Attack, Utility.ToCachedString(shown.GetCurAtk()));
        if (Changes(Number.Speed, (int)(shown.AtkSpeed * 100)))
            Write(Number.Speed, shown.GetCurAtkSpeed());
        if (Changes(Number.Range, shown.AtkDistance))
            Write(Number.Range, shown.GetCurAtkDistance());
        if (Changes(Number.Recovery, shown.HpRecover))
            Write(Number.Recovery, shown.GetCurHpRecover());
        if (Changes(Number.Armour, shown.Armor))
            Write(Number.Armour, shown.GetCurArmor());
        if (Changes(Number.MagicArmour, shown.MagicArmor))
            Write(Number.MagicArmour, $"{shown.GetCurMagicArmor()}%");
        if (_isToDescribe && DesWindow.Node.ActiveSelf)
            Describe(shown);
        shown.DisposeAtt();
        _isChanged = false;
    }

    /// <summary>The values in words, for those who ask.</summary>
    void Describe(CardShowView shown)
    {
        _isToDescribe = false;
        var place = shown.ChessmanLocation();
        DesWindow.Texts[0]!.Node.SetActive(place != "");
        DesWindow.SetValue(
            place,
            Localization.GetText("UIBattle_Attribute_01", [shown.GetMinAtk(), shown.GetMaxAtk()]),
            Localization.GetText("UIBattle_Attribute_02", [shown.GetCurAtkSpeed()]),
            Localization.GetText("UIBattle_Attribute_03", [shown.GetCurAtkDistance()]),
            Localization.GetText("UIBattle_Attribute_04", [shown.GetCurHpRecover()]),
            Localization.GetText("UIBattle_Attribute_05", [shown.GetCurArmor(), shown.GetCurArmorRatio()]),
            Localization.GetText("UIBattle_Attribute_06", [shown.GetCurMagicArmor()]),
            Localization.GetText("UIBattle_Attribute_07", [shown.ToPlayerDamage()]));
    }

    bool Changes(Number number, int value)
    {
        var isNew = _shown[(int)number] != value;
        _shown[(int)number] = value;
        _isToDescribe |= isNew;
        return isNew;
    }

    void Write(Number number, string text) => Values[number - Number.Attack]!.Content = text;

    static float Share(int value, int all) => all <= 0 ? 0 : (float)value / all;
}
