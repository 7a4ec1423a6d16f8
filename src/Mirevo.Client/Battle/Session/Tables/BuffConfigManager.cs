namespace Mirevo.Client.Battle;

public class BuffConfigManager : ConfigManagerBase<BuffConfigManager, BuffData, BuffManagedData>;
