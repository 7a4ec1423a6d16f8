namespace Mirevo.Client.App;

/// <summary>The finished stages of a login.</summary>
[Flags]
public enum eLoginStage
{
    None = 0,
    ResExtract = 1,
    NetConnected = 2,
    ApkUpdated = 4,
    SDKLogined = 8,
    AccountLogined = 16,
    ResUpdated = 32,
    GetGateAddr = 64,
    ReadyToMain = 128,
    GetAccAddr = 256,
    SelectBetterAddr = 512,

    /// <summary>Never set; only reported as the last step to the monitor.</summary>
    LoginSuccess = 1024,
    ResCombine = 2048,
    ConfigUpdated = 4096,
    LoadWebNotice = 8192,
    TokenCheck = 16384,
}
