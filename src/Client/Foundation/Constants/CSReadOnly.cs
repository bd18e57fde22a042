namespace Larkon.Client;
