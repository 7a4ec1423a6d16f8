namespace Mirevo.Client.Assets;

/// <summary>The raw content of a file.</summary>
public class CdnBytesData : CdnFileData<byte[]>;
