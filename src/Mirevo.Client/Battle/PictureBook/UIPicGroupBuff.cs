namespace Mirevo.Client.Battle;

/// <summary>A synergy as a badge beside a row of pieces.</summary>
[ResourceConfig("UI/Templates/Hall/PicBook/UIPicGroupBuff")]
public class UIPicGroupBuff : Component
{
    const string TierMark = "junei-jiban02";

    public Image Image_Icon, picChoose;

    /// <summary>For each tier what lies behind its mark, and the mark.</summary>
    public List<Node> listGo = [];
    public List<Image> listPic = [];

    /// <summary>Frames of a chosen badge: for classes, and for everything else.</summary>
    public Sprite[] picSpr = [];

    Action<UIPicGroupBuff>? _onBtnClick;

    public IdentityData Data { get; private set; }

    /// <param name="onBtnClick">Without it, presses reach what lies below.</param>
    public void InitUI(IdentityData data, Action<UIPicGroupBuff>? onBtnClick)
    {
        Data = data;
        Node.SetActive(true);
        picChoose.Sprite = picSpr[data.Res.IsClass ? 0 : 1];
        for (var tier = 0; tier < listGo.Count; tier++)
        {
            listGo[tier].SetActive(tier < data.MaxProgressCount);
            listPic[tier].Node.SetActive(tier < data.EffectNum);
            listPic[tier].SetSpriteDynamic(TierMark);
        }
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(data.Id));
        UpdateEmptyGraphic(onBtnClick);
    }

    public void UpdateEmptyGraphic(Action<UIPicGroupBuff>? onBtnClick)
    {
        _onBtnClick = onBtnClick;
        Node.TakeHits(onBtnClick is not null);
    }

    public void SetChoose(bool isChosen) => picChoose.Node.SetActive(isChosen);

    public void ClearView()
    {
        Data = default;
        Node.SetActive(false);
    }

    protected override void HookWake()
    {
        SetChoose(false);
        Get<Button>()!.OnClick.Add(() => _onBtnClick?.Invoke(this));
    }
}
