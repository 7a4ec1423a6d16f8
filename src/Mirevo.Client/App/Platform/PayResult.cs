namespace Mirevo.Client.App;

/// <summary>How a purchase ended at the host.</summary>
public enum PayResult
{
    Success = 0,
    Fail = 1,
    Cancel = 2,
    Unknown = 3,
}
