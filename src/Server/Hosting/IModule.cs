namespace Kroxy.Server;

/// <summary>One subject of the services, which brings its own tables and answers its own messages.</summary>
interface IModule
{
    SchemaStep[] Tables => [];

    void AddRoutes(Routes routes) { }
}
