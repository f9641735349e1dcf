import { callPlatform, callRegistration, operation } from '../core/calls';
import { ALGO_RSA, PORT, SOCKET_HOST, TerminalType } from '../core/config';
import { add_UserDetails } from '../core/database';
