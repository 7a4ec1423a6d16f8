namespace Mirevo.Client.Battle;

/// <summary>Takes what the battle core wants to tell the server.</summary>
public interface IDataProcessor
{
    /// <param name="dataRef">A <see cref="client_data_buf"/>, valid only during the call.</param>
    void OnProcess(nint dataRef);
}
