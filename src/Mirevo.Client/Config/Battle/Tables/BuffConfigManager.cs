/*
 * Holds the store's sections whose number begins with 2 or 4.
 */
namespace Mirevo.Client.Config;

public class BuffConfigManager : ConfigManagerBase<BuffConfigManager, BuffData, BuffManagedData>;
