using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>A step of the tutorial.</summary>
[Authored]
public interface IGuideNode
{
    /// <summary>Called when the step is done.</summary>
    event Action<IGuideNode>? OverCallback;

    /// <summary>The whole step.</summary>
    /// <param name="isForceOver">It was done before the program was closed.</param>
    IEnumerator Enter(bool isForceOver);

    /// <summary>Waits for the step's end.</summary>
    IEnumerator Run();

    /// <summary>Ends the step.</summary>
    IEnumerator Leave();

    /// <summary>Stops it and hides what it shows.</summary>
    void Clear();

    /// <summary>Its name, if the match remembers it.</summary>
    string GetNodeKey();

    /// <summary>The tutorial isn't over without it.</summary>
    bool CheckIsMustStep();
}
