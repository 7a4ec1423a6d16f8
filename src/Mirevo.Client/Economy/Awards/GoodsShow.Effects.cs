namespace Mirevo.Client.Economy;

/// <summary>Effects and banners. Shots fly in a circle; what ends can be played again.</summary>
public partial class GoodsShow
{
    /// <summary>Of the circle: seconds, axis and radius.</summary>
    const float RotTime = 4, RotRaidus = 1.25f;

    const float ShotHeight = 1.1f, Pause = .5f, LongestPlay = 5;
    const int Victories = 5;

    static readonly Vector3 _rotAxis = Vector3.Normalize(new Vector3(0, 15, -5));

    /// <summary>Plays an effect again that is over.</summary>
    [Optional] public Node? btnPlay;

    Node? _effect;

    public void Play()
    {
        if (_goods != null)
            Show(_goods);
    }

    /// <summary>The effect is over.</summary>
    public void BtnReset()
    {
        _effect?.SetActive(false);
        btnPlay?.SetActive(true);
    }

    protected override void HookLateUpdate()
    {
        if (_effect == null || _goods?.Type != ITEMTYPE.ChessEffects)
            return;
        var turn = Quaternion.CreateFromAxisAngle(_rotAxis, (float)(Time.Real % RotTime / RotTime) * MathF.Tau);
        _effect.LocalRotation = turn;
        _effect.LocalPosition = Vector3.Transform(new Vector3(-RotRaidus, 0, 0), turn) + new Vector3(0, ShotHeight, 0);
    }

    bool PlayEffect(GoodsData goods)
    {
        _effect = PutOnStage(goods, goods.HighModelPath);
        if (goods.Type == ITEMTYPE.ChessCombineEffect)
            EndLater();
        return _effect != null;
    }

    bool Praise(GoodsData goods)
    {
        _effect = UIBattleHelper.GetWinToolTips(goods.ModelRes, Point);
        _effect?.Get<UIWinToolTips>()?.Init(Localization.GetText("GeneralSet_12", SelfPlayerInfo.PlayerInfo.UserName), Victories, value: 0, openCanvas: false);
        EndLater();
        return _effect != null;
    }

    void EndLater()
    {
        var length = _effect?.GetAllBelow<Particles>().Select(static part => part.StartDelay + part.StartLifetime).DefaultIfEmpty().Max() ?? 0;
        CallLater(nameof(BtnReset), Math.Min(length + Pause, LongestPlay));
    }

    void ReleaseEffect()
    {
        CancelCalls(nameof(BtnReset));
        btnPlay?.SetActive(false);
        SceneObjectPoolMgr.Recycle(ref _effect);
    }
}
