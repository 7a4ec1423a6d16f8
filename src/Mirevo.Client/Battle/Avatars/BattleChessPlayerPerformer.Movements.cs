namespace Mirevo.Client.Battle;

public sealed partial class BattleChessPlayerPerformer
{
    const string AnimName_Idle = "idle", AnimName_IdleShow = "relax", AnimName_Run = "walk",
        AnimName_Win = "victory", AnimName_Lose = "fail", AnimName_BattleStart = "provoke", AnimName_Hit = "suffer";

    /// <summary>Seconds.</summary>
    const float AnimFade = .08f;

    /// <summary>Milliseconds for a movement that the figure lacks.</summary>
    const int UnknownLength = 1000;

    string? _curAnim;

    /// <summary>Does nothing if the figure lacks the movement or nobody sees it.</summary>
    public void SafePlayAnim(string name)
    {
        if (!Area.Visible || _animator == null || _animInfo[name] == null)
            return;
        LeaveCurAnim();
        _animator.FXCrossFade(name, AnimFade);
        _animator.SetBool(name, true);
        _curAnim = name;
    }

    /// <summary>Plays the figure's half of what two do together.</summary>
    /// <param name="clipLength">Milliseconds.</param>
    public bool SafePlayCPAnim(string name, out int clipLength)
    {
        clipLength = 0;
        if (!Area.Visible || Model == null || _animator == null)
            return false;
        if (Model.Get<RoleRelationAnimation>() is not { } relation)
        {
            Log.Error("play cp animation,but have no RoleRelationAnimation!");
            return false;
        }
        LeaveCurAnim();
        if (!relation.PlayRelation(name))
            return false;
        _curAnim = relation.RelationStateName;
        clipLength = (int)(relation.RelationStateInfo.ClipLength * 1000);
        _animator.SetBool(_curAnim, true);
        return true;
    }

    /// <summary>In milliseconds.</summary>
    public int GetAnimLenth(string key) => _animInfo[key] is { } movement ? (int)(movement.ClipLength * 1000) : UnknownLength;

    void LeaveCurAnim()
    {
        if (_curAnim != null)
            _animator!.SetBool(_curAnim, false);
        _curAnim = null;
    }
}
