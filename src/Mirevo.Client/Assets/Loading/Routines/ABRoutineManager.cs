using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>Runs the routines of loads.</summary>
public class ABRoutineManager : Singleton<ABRoutineManager>
{
    Node mRoutineRootObj = null!;

    public override void Initialize() => mRoutineRootObj = new Node("___ABRoutineRoot");

    public ABRoutineHandler StartHandler(IEnumerator routine, Action? stopCallback)
    {
        if (mRoutineRootObj == null)
            Initialize(); // everything was ended meanwhile
        var handler = ABTool.CreateSceneObject(mRoutineRootObj, "routine").Add<ABRoutineHandler>();
        handler.StartHandler(routine, stopCallback);
        return handler;
    }

    /// <returns>What another routine can wait for.</returns>
    public Routine? Start(IEnumerator routine) => StartHandler(routine, null).Routine;
}
