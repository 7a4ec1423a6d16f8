namespace Mirevo.Client.Battle;

/// <summary>What two figures do together: each plays its half of it in place of its own clip for such meetings.</summary>
public class RoleRelationAnimation : Component
{
    const string State = "relation";

    public List<Clip?> relationClip = [];

    readonly Dictionary<string, Clip> _clipDic = [];
    readonly RoleAnimStateInfo _relationStateInfo = new() { SpeedParam = State + "_speed", speedParamId = State + "_speed" };
    Animator? _animator;
    string _originClipName = "", _curRelationName = "";

    public string RelationStateName => State;

    public RoleAnimStateInfo RelationStateInfo
    {
        get
        {
            if (_clipDic.TryGetValue(_curRelationName, out var clip))
                (_relationStateInfo.ClipLength, _relationStateInfo.IsLoop) = (clip.Length, clip.Loops);
            return _relationStateInfo;
        }
    }

    public bool PlayRelation(string relationName)
    {
        var isKnown = _originClipName == "" || relationName == _curRelationName || _ChangeRelationClip(relationName);
        if (_animator?.HasState(State) == true)
            _animator.Play(State);
        if (isKnown)
            PlayRelationEffect(relationName);
        return isKnown;
    }

    /// <summary>False if the clip is not another one than before.</summary>
    public bool CrossFadeRelation(string relationName, float fadeTime, int layer, float time)
    {
        var isChanged = _originClipName != "" && relationName != _curRelationName && _ChangeRelationClip(relationName);
        if (_animator?.HasState(State) == true)
            _animator.CrossFade(State, fadeTime, time);
        return isChanged;
    }

    public void PlayRelationEffect(string animName)
    {
        if (Get<ActorEffectBinder>() is not { FXShowConfig: { } show } binder)
            return;
        binder.Install();
        show.PlayAnimShow(binder.NodeBinder, animName[(animName.LastIndexOf('_') + 1)..]);
    }

    protected override void HookWake()
    {
        foreach (var clip in relationClip)
            if (clip == null)
                Log.Error(Node.Name + "_CP动作丢失！");
            else
                _clipDic.TryAdd(clip.Name, clip);
        _animator = Get<Animator>();
        if (_animator?.Clips.LastOrDefault(clip => clip.Name.Contains(State)) is not { } own)
            return;
        _originClipName = _curRelationName = own.Name;
        _clipDic.TryAdd(own.Name, own);
    }

    bool _ChangeRelationClip(string name)
    {
        if (_animator == null || !_clipDic.TryGetValue(name, out var clip))
            return false;
        _curRelationName = name;
        _animator.SwapClip(_originClipName, clip);
        return true;
    }
}
