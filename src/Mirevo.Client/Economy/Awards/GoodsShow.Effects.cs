namespace Mirevo.Client.Economy;

/// <summary>Effects and banners. Shots fly in a circle; what ends can be played again.</summary>
public partial class GoodsShow
{
    /// <summary>Of the circle: seconds, axis and radius.</summary>
    const float RotTime = 4, RotRaidus = .9f;

    const float ShotHeight = .95f, EffectScale = .5f, PraiseScale = 1.7f, Pause = .5f, LongestPlay = 5;

    /// <summary>Seconds in which the words of a banner can be read.</summary>
    const float ReadingTime = 3;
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

    /// <summary>The effect is over, and leaves its place to the button that plays it again.</summary>
    public void BtnReset()
    {
        if (btnPlay == null)
            return;
        _effect?.SetActive(false);
        btnPlay.SetActive(true);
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
        if (_effect != null)
            _effect.LocalScale = new Vector3(EffectScale);
        if (goods.Type == ITEMTYPE.ChessCombineEffect)
            EndLater();
        return _effect != null;
    }

    bool Praise(GoodsData goods)
    {
        _effect = UIWinToolTips.GetWinToolTips(goods.ModelRes, Point);
        if (_effect == null)
            return false;
        _effect.LocalScale = new Vector3(PraiseScale);
        _effect.Get<UIWinToolTips>()?.Init(Localization.GetText("GeneralSet_12", SelfPlayerInfo.PlayerInfo.UserName), Victories, value: 0,
            openCanvas: false);
        EndLater(ReadingTime);
        return true;
    }

    void EndLater(float shortest = 0)
    {
        var length = _effect?.GetAllBelow<Particles>().Select(static part => part.StartDelay + Math.Max(part.Duration, part.StartLifetime))
            .Append(shortest).Max() ?? shortest;
        CallLater(BtnReset, Math.Min(length + Pause, LongestPlay));
    }

    void ReleaseEffect()
    {
        CancelCalls(BtnReset);
        btnPlay?.SetActive(false);
        SceneObjectPoolMgr.Recycle(ref _effect);
    }
}
