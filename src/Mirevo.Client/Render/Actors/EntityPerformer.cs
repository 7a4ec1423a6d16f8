namespace Mirevo.Client.Render;

/// <summary>Shows something of a battle.</summary>
public abstract class EntityPerformer : Component
{
    public PerformerFlag Flag;

    int _animPauseCnt;
    int _qualityLvl = -1;

    [Flags]
    public enum PerformerFlag { None, NoScale }

    public virtual float BaseSceneScale => 1;

    public virtual float SceneScale => 1;

    /// <summary>It only moves again when everybody who paused it has agreed.</summary>
    public bool AnimPause
    {
        get => _animPauseCnt > 0;
        set
        {
            _animPauseCnt += value ? 1 : -1;
            if (_animPauseCnt == (value ? 1 : 0))
                OnAnimPause(value);
        }
    }

    public int QualityLevel
    {
        get => _qualityLvl;
        set
        {
            if (_qualityLvl == value)
                return;
            _qualityLvl = value;
            OnQualityLevelChange();
        }
    }

    public virtual void Warmup() { }

    public virtual void OnInitialize() { }

    public virtual void OnUninitialize() { }

    public virtual void OnAnimPause(bool pause) { }

    public virtual void OnQualityLevelChange() { }

    /// <summary>Returns true if it stays for a while after what it shows is gone.</summary>
    public virtual bool OnDetachEntity() => false;

    public virtual void UpdatePresentation() { }
}
