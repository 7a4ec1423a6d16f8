/*
 * Entering the stage only starts LoginState.DoResUpdateState; leaving it does nothing.
 */
namespace Mirevo.Client.App;

/// <summary>Checks for newer resources.</summary>
public class ResUpdatedState : TLonginState<ResUpdatedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoResUpdateState();
}
