namespace Mirevo.Client.Lobby;

/// <summary>A hero on its plate with its stars, and beside it what is known about it. One can leaf through the heroes of a list.</summary>
[Until(Stay.Page), ResourceConfig("UI/Templates/Hall/PicBook/UIHallPicBookHeroPanel")]
public class UIHallPicBookHeroPanel : UIMenu<UIHallPicBookHeroPanel>, IScreen<UIHallPicBookHeroPanel>
{
    const float LeafInterval = 800, NotReached = .35f;

    public Text txtName, txtDesc;
    public Button[] Stars = [];

    /// <summary>Around the star on display, and on those that are new.</summary>
    public Node[] Chosen = [], News = [];

    /// <summary>Tells how to get a star that the player hasn't reached.</summary>
    public Node goLocked;
    public Text txtLocked;
    public Node goLeft, goRight, Panle;

    AttachPages _pages;
    CRoleObjectPicModel? _figure;
    ShowHeroCardItemData _shown = new();

    List<ChessCardRes> Heroes => _shown.ListChessRes ?? [];

    /// <param name="arg">A <see cref="ShowHeroCardItemData"/>. Without a hero nothing opens.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg is ShowHeroCardItemData { CurCardRes: not null })
            HallPicInfoState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null)
    {
        ShowPopup();
        if (arg is ShowHeroCardItemData data)
            Instance?.InitUI(data);
    }

    public void InitUI(ShowHeroCardItemData data)
    {
        _shown = data;
        goLeft.SetActive(Heroes.Count > 1);
        goRight.SetActive(Heroes.Count > 1);
        Show(data.CurCardRes!);
    }

    /// <param name="way">1 for the next hero, -1 for the one before. The last one is followed by the first.</param>
    public void OnLeaf(int way)
    {
        if (Heroes.Count == 0 || !Util.OperateCD.IsOperate("InitModelRoot", LeafInterval))
            return;
        var place = Heroes.FindIndex(hero => hero.CardResId == _shown.CurCardRes!.CardResId);
        Show(Heroes[(place + way + Heroes.Count) % Heroes.Count]);
    }

    public void OnStar(int star)
    {
        if (star != _shown.CurCardRes!.CardLvl && ChessCardResManager.Instance.GetResByCardId(_shown.CurCardRes.CardResId, (uint)star) is { } grown)
            Show(grown);
    }

    public void OnBtnClose()
    {
        HallPicInfoState.GoBack();
        Close();
    }

    protected override void OnInitialize() => _pages = new AttachPages(Panle);

    protected override void OnVisable() => When(BackKey.Pressed, OnBtnClose);

    protected override void OnInvisable() => Release();

    void Show(ChessCardRes hero)
    {
        _shown.CurCardRes = hero;
        ChessCardResManager.Instance.MarkSeen(hero.CardResId, hero.CardLvl);
        (txtName.Content, txtDesc.Content) = (hero.LocalizedName, hero.LocalizedDesc);
        for (var i = 0; i < Stars.Length; i++)
        {
            var star = (uint)i + 1;
            Stars[i].Node.SetActive(star <= hero.MaxStar);
            Stars[i].Get<Image>()!.Color = Color.White.WithAlpha(SelfPlayerInfo.ChessUnlockInfo.CheckIsUnLock(hero.CardResId, star) ? 1 : NotReached);
            Chosen[i].SetActive(star == hero.CardLvl);
            News[i].SetActive(ChessCardResManager.IsNew(hero.CardResId, star));
        }
        goLocked.SetActive(!_shown.IsUnLock);
        txtLocked.Content = Localization.GetText("PicBook_LockStar", hero.CardLvl);
        Release();
        _figure = new CRoleObjectPicModel(_shown);
        var isNew = false;
        var page = AttachPages.Exists(_shown.Attach) ? _pages.Turn(_shown.Attach, out isNew) : null;
        (page ?? _pages.Turn(AttachTab.UIHallPicBookHeroInfo, out isNew))?.InitUI(_shown);
    }

    void Release()
    {
        _figure?.Dispose();
        _figure = null;
    }
}

public class HallPicInfoState : ScreenState<HallPicInfoState, UIHallPicBookHeroPanel>;
