/*
 * Walks through a list of goods and gives each the whole stage in turn. InitUI stores the list
 * with its callback and calls ShowNext, which moves the index to the next entry worth showing and
 * starts Present for it; past the last entry it calls the callback instead. Present is a timed
 * routine: sound and light, then the burst, then the figure or picture with its name and quality,
 * and finally the buttons. The index, the set of seen IDs and the current figure are shared by
 * these steps, so InitUI has to run before ShowNext or Share.
 */
using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Presents avatars, boards and skins of an award, each alone on the stage.</summary>
public class AwardFullScreenShowPanel : UILink
{
    const string Stage = "UIPopupAward_Plate", StageLayer = "UIChess";
    const float LightTime = .1f, BurstTime = .25f, LookTime = .75f;

    public string AudioName = "Sound/UI:rewardbest";

    /// <summary>A light for each quality, from 1.</summary>
    public Node?[] PSQuas = [];

    /// <summary>Bursts when something appears.</summary>
    public Node StartPS, imgCenter;

    /// <summary>Where figures stand, and pictures hang.</summary>
    public Node Figure, goIcon;
    public Image imgIcon;
    public Text txtName, txtQuality;
    public Node btnOk, btnGo, btnShare;

    readonly HashSet<uint> _shown = [];
    List<GoodsData> _datas = [];
    Action? _finished;
    CRoleObjectAward? _figure;
    /// <summary>
    /// Stands before the first entry, because ShowNext increments before it reads.
    /// </summary>
    int _curIdx = -1;
    bool _isPreview, _isShown;

    /// <summary>
    /// Valid only while the index lies inside the list, so not before the first ShowNext nor after
    /// the last entry.
    /// </summary>
    GoodsData Current => _datas[_curIdx];

    public override void Initialize() => HideAll();

    /// <param name="bShowFull">Otherwise nothing is presented, and <paramref name="finishCallback"/> is called at once.</param>
    public void InitUI(List<GoodsData>? datas, Action finishCallback, bool bPreview, bool bShowFull)
    {
        DoInitIfDont();
        Node.SetActive(true);
        (_datas, _finished, _curIdx, _isPreview, _isShown) = (datas ?? [], finishCallback, -1, bPreview, bShowFull);
        _shown.Clear();
        ShowNext();
    }

    /// <summary>The same avatar comes once, however many copies there are.</summary>
    public void ShowNext()
    {
        HideAll();
        // A Present that is still waiting would otherwise switch on parts of the previous entry
        // over the next one.
        StopAllRoutines();
        while (++_curIdx < _datas.Count)
        {
            // The && binds tighter than the ||. Without _isShown each entry is skipped and the
            // callback runs within this call. Boards bypass the set, so two copies of a board
            // appear twice, while a second avatar with the same ID is skipped because Add returns
            // false.
            if (!_isShown || Current.Type != ITEMTYPE.Scene && !_shown.Add(Current.ID))
                continue;
            StartRoutine(Present(Current));
            return;
        }
        _finished?.Invoke();
    }

    public void HideAll()
    {
        foreach (var part in (ReadOnlySpan<Node>)[goIcon, txtName.Node, txtQuality.Node, btnOk, btnGo, btnShare,
            imgCenter, StartPS, Figure])
            part.SetActive(false);
        foreach (var light in PSQuas)
            light?.SetActive(false);
        ReleaseFigure();
    }

    protected override void HookDestroy() => ReleaseFigure();

    IEnumerator Present(GoodsData goods)
    {
        AudioManager.PlayEffect(AudioName);
        imgCenter.SetActive(true);
        yield return Wait.Seconds(LightTime);
        StartPS.SetActive(true);
        yield return Wait.Seconds(BurstTime);
        var isBoard = goods.Type == ITEMTYPE.Scene;
        if (isBoard)
        {
            imgIcon.SetSpriteDynamic(goods.GetSpriteName(eSpriteSizeType.Big));
            goIcon.SetActive(true);
        }
        else
            StandUp(goods);
        // Quality 1 picks index 0. Quality 0 gives -1 and lights nothing, as does a quality beyond
        // the array or an empty slot.
        if ((int)goods.Quality - 1 is >= 0 and var light && light < PSQuas.Length)
            PSQuas[light]?.SetActive(true);
        txtName.Node.SetActive(true);
        txtQuality.Node.SetActive(true);
        (txtName.Content, txtQuality.Content) = (goods.Name, goods.QualityText);
        txtQuality.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        yield return Wait.Seconds(LookTime);
        // A preview or a closed share function leaves only btnOk; otherwise btnGo takes its place.
        // Skins follow the chess function here but get no share button, since GoodsSharing.Share
        // opens nothing for them.
        var canShare = !_isPreview && OrskFuncConfig.GetOrskFuncOpen(isBoard ? OrskFuncType.Orsk_ShareBoard : OrskFuncType.Orsk_ShareChess);
        btnOk.SetActive(!canShare);
        btnGo.SetActive(canShare);
        btnShare.SetActive(canShare && goods.Type != ITEMTYPE.ChessSkin);
    }

    void StandUp(GoodsData goods)
    {
        Figure.SetActive(true);
        var cameras = CityRoleCamera.Instance!;
        // Goods whose parent avatar isn't found are built with an empty list of clothes.
        var clothes = BagDataMgr.Instance.GetChessPlayer(goods.ParentId)?.GetDecorateDefaultModelRes ?? [];
        _figure = new CRoleObjectAward(goods.HighModelPath, cameras.GetCameraTransform(Stage), clothes, bHighQua: true);
        cameras.SetPlateByNmae(Stage, goods, StageLayer);
    }

    void ReleaseFigure()
    {
        _figure?.Dispose();
        // Cleared so that a later release, from HideAll or on destruction, doesn't dispose the
        // same figure twice.
        _figure = null;
    }

    public void Share() => GoodsSharing.Share(Current);
}
