using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Is done when some things have happened, without a word to the player.</summary>
public class GuideNode_Buff : GuideNode
{
    public List<IGuideCheck> StartUpChecks = [], OverChecks = [];

    readonly GuideMultiCheck _startCheck = new(), _overCheck = new();

    public override IEnumerator Enter(bool isForceOver)
    {
        yield return _startCheck.Run(StartUpChecks);
        yield return Run();
    }

    public override IEnumerator Run()
    {
        yield return _overCheck.Run(OverChecks);
        if (_overCheck.IsOver)
            yield return Leave();
    }

    public override void Clear()
    {
        _startCheck.Clear();
        _overCheck.Clear();
    }
}
