namespace Mirevo.Client.App;

/// <summary>Checks for a newer version of the program.</summary>
public class ApkUpdatedState : TLonginState<ApkUpdatedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoApkUpdateState();
}
