namespace Mirevo.Client.App;

/// <summary>Asks whether there is a newer program.</summary>
public class ApkUpdatedState : TLonginState<ApkUpdatedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoApkUpdateState();
}
