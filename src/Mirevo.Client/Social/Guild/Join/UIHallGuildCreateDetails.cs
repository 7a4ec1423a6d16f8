/*
 * Collects the settings of a new guild in one request, _guildOption, and sends it when the player
 * confirms. OnInitialize fills in defaults through the same Set methods that the pickers call
 * back, so the request and the display change together. Name, notice and the permit toggle are
 * read only in Create, which checks them and the price before it asks GuildManager. The window
 * moves on when GuildChange arrives, and until then ShowWait keeps the waiting time up to date.
 */
namespace Mirevo.Client.Social;

/// <summary>Founds a guild.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Guild/UIHallGuildCreateDetails")]
public class UIHallGuildCreateDetails : UIGuildBase<UIHallGuildCreateDetails>, IScreen<UIHallGuildCreateDetails>
{
    public InputField NameInputField, NoticeInputField;
    public Image ImageLogo, ImageCountry, ItemIcon;
    public UIGuildTagItems Tags;
    public Text TextName, TextLimitRank, TextCost, TextTips;
    public Toggle AuditToggle;
    public DropDown Dropdown;
    public Node Price, CoutryLanguage;

    /// <summary>
    /// Lives as long as the window, so choices are kept when Create stops at a fault.
    /// </summary>
    readonly CSReqGuildCreate _guildOption = new();

    protected override bool NeedsGuild => false;

    /// <summary>
    /// Null while there is no config or no price in it; Create then founds the guild without asking
    /// about a price.
    /// </summary>
    static Consume? Cost => CfgDataMgr.Instance.GetGuildCommonCfg()?.CreateGuildConsume;

    /// <summary>
    /// The cast to uint can't wrap, because ExitCD is never below 0.
    /// </summary>
    static string WaitText =>
        Localization.GetText("Guild_Create_UIContent_11", Util.TimeToString((uint)GuildManager.Instance.ExitCD, 3, true));

    public static void OpenUI(object? arg = null)
    {
        if (GuildManager.Instance.HasGuild())
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_02");
        else
            HallGuildCreateState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null) => IsVisable = true;

    public void RandomName() => NameInputField.Text = RandomRoleName.GetOneRandomName();

    /// <summary>
    /// Hands over no price, unlike the logo sample, which passes ChangePatternConsume.
    /// </summary>
    public void ChangeLogo() => UIGuildSelectLogo.OpenUI(_guildOption.Sign, null, SetLogo);

    public void ChangeTags() => UIGuildSelectTags.OpenUI(_guildOption.Tags, SetTags);

    public void ChangeCountry() => UIGuildSelectCountry.OpenUI(_guildOption.Country, SetCountry);

    public void ChangeRank() => UISelectRankLimit.OpenUI(_guildOption.RequireCup, SetRank);

    /// <summary>
    /// Checks in this order: waiting time, name, notice, price. Only the first fault is shown. A
    /// price with a count above 0 has to be affordable and confirmed; otherwise the request goes
    /// out at once.
    /// </summary>
    public void Create()
    {
        (_guildOption.Name, _guildOption.Notice) = (GuildUtility.CleanName(NameInputField.Text), NoticeInputField.Text);
        _guildOption.RequirePermit = AuditToggle.IsOn;
        // Without a config the longest notice is null, and a comparison with null is false, so
        // only bad words are looked for.
        if (GuildManager.Instance.ExitCD > 0)
            UIPopupTips.Show(WaitText);
        else if ((GuildUtility.FaultOf(_guildOption.Name)
            ?? GuildUtility.FaultOfNotice(_guildOption.Notice, CfgDataMgr.Instance.GetGuildCommonCfg()?.MaxAnnouncement)) is { } fault)
            UIPopupTips.ShowLocalized(fault);
        else if (Cost is not { Count: > 0 } cost)
            GuildManager.Instance.ReqGuildCreate(_guildOption);
        else if (!AwardConsumeHandler.CheckCanConsume(cost))
            UIPopupTips.ShowLocalized("Guild_Create_TipsContent_01");
        else
            UIPopupDialog.Confirm(Localization.GetText("Guild_Create_WindowContent_01", cost.Count,
                GoodsData.Create(cost.Id, 0)?.NameWithin ?? ""), () => GuildManager.Instance.ReqGuildCreate(_guildOption),
                "Guild_Create_UIButtom_01", "Common_Sure", "Common_Cancel");
    }

    public override void OnClose()
    {
        HallGuildCreateState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // OnNtfGuildJoin raises this once it has asked for the guild's data, so the main window
        // opens with a guild to show.
        RegEventHandler<CEvent.GuildChange>(_ => UIHallGuildMain.OpenUI());
        GuildUtility.KeepClean(NameInputField);
        // Reads the field and not the argument, because KeepClean, registered just before, may
        // have replaced the text meanwhile.
        NameInputField.OnChanged.Add(_ => TextName.Content = NameInputField.Text);
        NoticeInputField.CharacterLimit = (int)(CfgDataMgr.Instance.GetGuildCommonCfg()?.MaxAnnouncement ?? 0);
        var languages = Localization.GetSupportLanguages();
        // Options keep the order of languages, since the handler uses the chosen index for both.
        Dropdown.Options = [.. languages.Select(language => new DropDownOption { Text = language.Name })];
        Dropdown.OnChanged.Add(index => _guildOption.Language = Localization.GetLanguageSimple(languages[index].Type));
        // FindIndex gives -1 for a language that isn't listed, which becomes the first option.
        // Without a notification the handler doesn't run, so the request's language is set
        // separately.
        Dropdown.SetValue(Math.Max(0, languages.FindIndex(language => language.Type == Localization.CurrentLanguageType)), notify: false);
        _guildOption.Language = Localization.GetLanguageSimple(Localization.CurrentLanguageType);

        SetCountry(CfgDataMgr.Instance.GetCountryDataByCountry(GuildUtility.OwnCountry));
        // GetRank raises 0 to the lowest rank, 1, for display, while the request keeps 0.
        SetRank(0);
        AuditToggle.IsOn = true;
        SetLogo(CfgDataMgr.Instance.TryGetDefaultTagIdByType(GuildTagType.Logo));
        SetTags([CfgDataMgr.Instance.TryGetDefaultTagIdByType(GuildTagType.Tag)]);
        ItemIcon.SetSpriteDynamic(GoodsData.Create(Cost?.Id ?? 0, 0)?.GetSpriteName(eSpriteSizeType.Null));
        TextCost.Content = $"{Cost?.Count}";
        // Has to repeat, because ExitCD falls with server time and can reach 0 while the window is
        // open.
        CallRepeating(ShowWait, 0, 1);
    }

    /// <summary>Some editions show no countries, and ask for no language either.</summary>
    void SetCountry(CountryData? country)
    {
        // An unknown country is sent as an empty text.
        _guildOption.Country = country?.Country ?? "";
        CoutryLanguage.SetActive(Util.SetAreaIdentifySprite(ImageCountry, _guildOption.Country, 0));
    }

    void SetRank(int cup)
    {
        _guildOption.RequireCup = cup;
        TextLimitRank.Content = GuildUtility.NameOfRank(cup);
    }

    void SetLogo(int logo)
    {
        _guildOption.Sign = logo;
        GuildUtility.SetGuildLogo(ImageLogo, logo);
    }

    void SetTags(IReadOnlyCollection<int> tags)
    {
        // The tags must come in a collection of their own: Clear runs first, so handing in
        // _guildOption.Tags itself would leave nothing to add.
        _guildOption.Tags.Clear();
        _guildOption.Tags.Add(tags);
        Tags.Set(tags);
    }

    /// <summary>The time stands where the price is.</summary>
    void ShowWait()
    {
        var mustWait = GuildManager.Instance.ExitCD > 0;
        TextTips.Node.SetActive(mustWait);
        // Without a wait and without a price, both places stay empty.
        Price.SetActive(!mustWait && Cost != null);
        if (mustWait)
            TextTips.Content = WaitText;
    }
}

public class HallGuildCreateState : BriefScreenState<HallGuildCreateState, UIHallGuildCreateDetails>;
