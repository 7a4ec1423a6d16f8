using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>
/// Chests open on the stage, one after the other: the first waits for a click, the others open by themselves. Each thing inside is
/// presented alone, and everything together at the end.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupCommonOpenBox")]
[Until(Stay.Screen)]
public class UIPopupCommonOpenBox : UIMenu<UIPopupCommonOpenBox>, IScreen<UIPopupCommonOpenBox>
{
    const string Ribbons = "Effect/Templates/UI:ui_fx_baoxiang_zhanshi_caidai", Halo = "Effect/Templates/UI:ui_fx_baoxiang_zhanshi_";
    const float HintTime = 5, DropTime = .7f, FadeTime = .35f, LightTime = .5f;

    static readonly NameHash _openBox = "OpenBox";

    /// <summary>The chests have their own music from now on (true), or no longer.</summary>
    public static readonly Signal<bool> Opened = new();

    /// <summary>Another chest comes.</summary>
    public static readonly Signal PlayCameraAct = new();

    static IList<AwardConsumeHandler.AppendAward> _allAwards = [];

    public GoodsShow Show;

    /// <summary>What is presented, with its buttons.</summary>
    public Node GoShowItem, btnUse, btnShare, btnClickBox, SkipOpenBox, OnClickTipEffect;

    /// <summary>Where lights appear, behind and in front of what is presented.</summary>
    public Node Behind, Before;
    public Image ConmonSkipEffect;
    public Text txtName, txtQuality, txtBtnUse;

    readonly List<Node> _effects = [];

    /// <summary>Those that are still closed. Whoever looks into the bag meanwhile comes back to them.</summary>
    List<CommonOpenBoxViweData> _listBoxViweData = [];

    GoodsData? _award;
    string _voice = "";
    bool _isClicked, _isOpen;

    /// <param name="awards">Everything that was in them, already in the bag.</param>
    public static void OpenUI(IList<AwardConsumeHandler.AppendAward> awards, GoodsData boxData)
    {
        if (awards.Count == 0 || !OnlineState.InLobby || CommonOpenBoxViweData.Of(awards, boxData) is not { Count: > 0 } boxes)
            return;
        _allAwards = awards;
        HallCommonOpenBoxState.Enter(boxes);
    }

    public static void ShowUI(object? arg)
    {
        ShowPopup();
        if (HasInstance && arg is List<CommonOpenBoxViweData> boxes)
            Instance.InitUI(boxes);
    }

    public void OnClickUse()
    {
        BagDataMgr.Instance.UsePopupwards(_award);
        ShowNext();
    }

    protected override void OnInitialize()
    {
        When(BackKey.Pressed, End);
        When(OpenBoxAnimationEvent.PlaySwitchoverEffectAct, OnOpened);
        Opened.Invoke(true);
    }

    protected override void OnUninitialize()
    {
        RemoveEffects();
        Opened.Invoke(false);
    }

    static string VoiceOf(GoodsData chest) => chest is GoodsDataBox { Opening: ChestOpening.PreciousStage } ? "FY" : "XY";

    void InitUI(List<CommonOpenBoxViweData> boxes)
    {
        _listBoxViweData = boxes;
        StopAllRoutines();
        SkipOpenBox.SetActive(true);
        StartRoutine(Reveal());
    }

    IEnumerator Reveal()
    {
        if (_listBoxViweData.Count == 0)
            yield return null; // a screen has to be there before it can be left
        for (var isFirst = true; _listBoxViweData is [var chest, ..]; isFirst = false)
        {
            HideAward();
            _voice = VoiceOf(chest.boxData);
            OpenBoxAnimationEvent.Qulity = (int)chest.awardData.Max(goods => goods.Quality);
            PlayCameraAct.Invoke();
            if (Show.StandChest(chest.boxData) is not { } box)
            {
                Log.Error($"The chest {chest.boxData.ID} has no model '{chest.boxData.ModelPath2}', so its contents are shown at once.");
                End();
                yield break;
            }
            yield return isFirst ? WaitForClick() : Wait.Seconds(DropTime);
            while (UIMenuManager.IsCovered(this))
                yield return null;
            _listBoxViweData.RemoveAt(0);
            _isOpen = false;
            box.Find("Box")!.Get<Animator>()!.SetBool(_openBox, true);
            while (!_isOpen)
                yield return null;
            yield return Flash();
            foreach (var goods in chest.awardData)
            {
                yield return ShowFilm(goods);
                SkipOpenBox.SetActive(_listBoxViweData.Count > 0 || goods != chest.awardData[^1]); // the last one has its own buttons
                Present(goods);
                _isClicked = false;
                while (!_isClicked)
                    yield return null;
                HideAward();
            }
        }
        while (UIMenuManager.IsCovered(this))
            yield return null;
        End(isListed: _allAwards.Count > 1); // a single thing has just been seen
    }

    IEnumerator WaitForClick()
    {
        _isClicked = false;
        btnClickBox.SetActive(true);
        var hint = Time.Now + HintTime;
        while (!_isClicked)
        {
            OnClickTipEffect.SetActive(Time.Now > hint);
            yield return null;
        }
        btnClickBox.SetActive(false);
        OnClickTipEffect.SetActive(false);
    }

    /// <summary>Light covers how the chest vanishes.</summary>
    IEnumerator Flash()
    {
        ConmonSkipEffect.Node.SetActive(true);
        ConmonSkipEffect.Color = ConmonSkipEffect.Color.WithAlpha(0);
        Tween.Fade(ConmonSkipEffect, 1, FadeTime);
        yield return Wait.Seconds(LightTime);
        Show.Release();
        Tween.Fade(ConmonSkipEffect, 0, FadeTime).OnComplete(() => ConmonSkipEffect.Node.SetActive(false));
    }

    static IEnumerator ShowFilm(GoodsData goods)
    {
        if (goods.VideoSoruce == "")
            yield break;
        UIPopupPlayVideo.PlayVideo(UIVideoPlayer.PackCNDPath(goods.VideoSoruce), onlySkip: true, isSkipTips: true);
        yield return UIPopupPlayVideo.Closing(); // also if it never starts
    }

    void Present(GoodsData goods)
    {
        _award = goods;
        GoShowItem.SetActive(true);
        Show.Show(goods);
        (txtName.Content, txtQuality.Content) = (goods.Name, goods.TypeStr == goods.Name ? "" : goods.TypeStr); // candy
        txtName.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        var isRare = goods.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.ChessSkin;
        AddEffect($"{Halo}{(int)goods.Quality}", Behind);
        if (isRare)
            AddEffect(Ribbons, Before);
        AudioManager.PlayEffect($"Sound/UI:{_voice}_Show_1");
        if (isRare)
            AudioManager.PlayEffect($"Sound/UI:{_voice}_Show_2");
        btnUse.SetActive(BagDataMgr.Instance.NeedPopupwardsShow(goods, debug: false));
        txtBtnUse.Content = BagDataMgr.Instance.GetPopupwardsBtnWords(goods);
        btnShare.SetActive(goods.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareBoard));
    }

    void HideAward()
    {
        GoShowItem.SetActive(false);
        Show.Release();
        RemoveEffects();
    }

    void AddEffect(string name, Node place)
    {
        if (SceneObjectPoolMgr.Alloc(name, place) is { } effect)
            _effects.Add(effect);
    }

    void RemoveEffects()
    {
        foreach (var effect in _effects)
            SceneObjectPoolMgr.Recycle(effect);
        _effects.Clear();
    }

    void OnOpened() => _isOpen = true;

    public void ShowNext() => _isClicked = true;

    public void Share() => GoodsSharing.Share(_award);

    /// <summary>Nothing is lost by leaving early: the list has everything.</summary>
    public void End() => End(isListed: true);

    void End(bool isListed)
    {
        StopAllRoutines();
        var awards = _allAwards;
        if (HallCommonOpenBoxState.IsInstanceActive)
            HallCommonOpenBoxState.GoBack();
        Close();
        if (isListed)
            UIPopupAward.Show(awards, bShowFullScreen: false);
    }
}

public class HallCommonOpenBoxState : BriefScreenState<HallCommonOpenBoxState, UIPopupCommonOpenBox>;
